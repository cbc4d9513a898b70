import { act } from '@testing-library/react-native';
import * as Picker from 'expo-image-picker';

import { pushPage } from '@/core/navigation/navigation';
import { knownProfile } from '@/core/session/profile';
import { isSignedIn } from '@/core/session/session';
import { readSecurePref } from '@/core/storage/preferences';
import { forgetWebTraces } from '@/core/web/webTraces';
import {
  enter,
  goBack,
  held,
  holdBack,
  miss,
  openApp,
  openPages,
  passTime,
  press,
  see,
  seePage,
  waitFor,
} from '../../../test/app';

jest.mock('expo-image-picker');
jest.mock('@/core/web/webTraces', () => ({
  ...jest.requireActual<object>('@/core/web/webTraces'),
  forgetWebTraces: jest.fn(),
}));

const PHOTO = 'agent-portal/profile-photo/update';
const openHome = (options: Parameters<typeof openApp<'AgentHomePage'>>[0] = {}) =>
  openApp({ page: ['AgentHomePage'], as: 'agent', ...options });
const refuse = (target: string, message: string) => ({ body: { result: 0, message, target } });

/** Expects the agent's login above home, and that nothing else of the agent is left on the phone. */
async function seeLeft() {
  await seePage('AgentLoginPage', { target: 'agent' });
  expect(openPages().map(({ name }) => name)).toEqual(['HomePage', 'AgentLoginPage']);
  expect(isSignedIn('agent')).toBe(false);
  expect([readSecurePref('agent_token'), readSecurePref('agent_access_token')]).toEqual([undefined, undefined]);
  expect(forgetWebTraces).toHaveBeenCalledWith('agent');
}

describe("the agent's home", () => {
  test('shows the present balances, and only what this agent may do', async () => {
    const { service, user } = await openHome();
    await see('2,400,000 kyat');
    await see('820,000 kyat');
    await see('Supermarket sale');
    user.cashbook = 0;
    service.answer('agent-portal/profile', {});
    const asked = service.received('agent-portal/profile').length;
    await press('Cash transfer from shop');
    await see('New cash transfer from the shop cashbook');
    expect(service.received('agent-portal/profile')).toHaveLength(asked + 1);
    await goBack();
    await see('0 kyat');
  });

  test('opens no page if the service refuses the profile, and says why', async () => {
    const { service } = await openHome();
    await see('2,400,000 kyat');
    for (const [oddity, said] of [
      [{ offline: true }, /^No Internet/],
      [refuse('other', 'Your counter is closed today.'), 'Your counter is closed today.'],
    ] as const) {
      service.answer('agent-portal/profile', { ...oddity, times: 1 });
      await press('Transfer money');
      await see(said);
    }
    expect(openPages().at(-1)?.name).toBe('AgentHomePage');
  });

  test('a page does not open above a notification that was opened while the profile was loading, but opens with the next press', async () => {
    const { service } = await openHome();
    await see('2,400,000 kyat');
    const answer = holdBack(service, 'agent-portal/profile');
    await press('Transfer money');
    await see('Loading');
    await act(async () => void pushPage('AgentNotificationDetailPage', { notificationId: '1' }));
    await miss('Loading');
    await goBack();
    await press('Transfer money');
    await answer();
    await seePage('AgentTransferMoneyPage');
  });

  test('who logs out leaves nothing on the phone, and gets no more notifications there', async () => {
    const { service } = await openHome({ as: ['agent', 'customer'] });
    const token = readSecurePref('agent_access_token');
    await press('Log out');
    await see('Are you sure you want to log out? You will still be logged in as a customer.');
    await press('Yes');
    await seeLeft();
    expect(isSignedIn('customer')).toBe(true);
    expect(service.last('notification-service/unsubscribe').headers.authorization).toBe(token);
  });

  test('an agent who waits for approval can only log out', async () => {
    await openHome({
      given: ({ service }) =>
        service.answer('agent-portal/profile', refuse('agent_no_approve', 'We are looking at your papers.')),
    });
    await see('We are looking at your papers.');
    for (const other of ['Notifications', 'Try again', 'Receive', 'Profile']) await miss(other);
    await press('Log out');
    await seeLeft();
  });

  test('an agent who is refused reads why, can go on, and can log out', async () => {
    const { service } = await openHome({
      given: (before) => before.service.answer('agent-portal/profile', refuse('send-request', 'Tell us more first.')),
    });
    await see('Tell us more first.');
    await press('Send Request');
    await seePage('ContactRequestForm');
    await goBack();
    await see('Log out');
    service.answer('agent-portal/profile', {});
    await press('Try again');
    await see('2,400,000 kyat');
  });

  test('an agent whose profile fails can log out', async () => {
    await openHome({ given: ({ service }) => service.answer('agent-portal/profile', { status: 500 }) });
    await see('Try Again');
    await press('Log out');
    await press('Yes');
    await seeLeft();
  });

  test('back closes the busy dialog, and the late answer then opens nothing', async () => {
    const { service } = await openHome();
    await see('2,400,000 kyat');
    const answer = holdBack(service, 'agent-portal/profile');
    await press('Transfer money');
    await see('Loading');
    await goBack();
    await miss('Loading');
    await answer();
    expect(openPages().at(-1)?.name).toBe('AgentHomePage');
    await press('Transfer money');
    await seePage('AgentTransferMoneyPage');
  });

  test('after a refused sign-in the phone gets no more notifications, and the home stays open below the login', async () => {
    const { service } = await openHome();
    await see('2,400,000 kyat');
    const token = readSecurePref('agent_access_token');
    service.answer('agent-portal/profile', refuse('agent_login', 'Somebody else has logged in.'));
    await press('Transfer money');
    await see('Somebody else has logged in.');
    await press('Login');
    await seePage('AgentLoginPage', { target: 'return' });
    expect(service.last('notification-service/unsubscribe').headers.authorization).toBe(token);
    expect(forgetWebTraces).not.toHaveBeenCalled();
    await goBack();
    await see('2,400,000 kyat');
  });

  test('an agent who sells in the supermarket is asked once for the agreement, and can go on without it', async () => {
    await openHome({
      given: ({ user }) => {
        user.agent = { redirect_supermarket_seller_agreement_form: 1, show_supermarket_sales: 0 };
      },
    });
    await seePage('SellerAgreementFormWebPage');
    await goBack();
    await see('2,400,000 kyat');
    await miss('Supermarket sale');
    expect(openPages().at(-1)?.name).toBe('AgentHomePage');
  });

  test('the agreement does not open above a notification, but once that is closed', async () => {
    let answer = async () => undefined as void;
    await openHome({
      given: ({ service, user }) => {
        user.agent = { redirect_supermarket_seller_agreement_form: 1 };
        answer = holdBack(service, 'agent-portal/profile');
      },
    });
    await act(async () => void pushPage('AgentNotificationDetailPage', { notificationId: '1' }));
    await answer();
    await waitFor(() => expect(knownProfile('agent')).toBeDefined());
    await seePage('AgentNotificationDetailPage');
    await goBack();
    await seePage('SellerAgreementFormWebPage');
  });
});

test('a new profile photo is stored and shown; a refused one changes nothing', async () => {
  const asset = { uri: 'file:///me.jpg', fileName: 'me.jpg', mimeType: 'image/jpeg', width: 1, height: 1 };
  jest.mocked(Picker.launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [asset] });
  const { service } = await openHome();
  await press('Profile');
  await see('12/SAKHANA(N)045612');
  const before = knownProfile('agent')?.profile;
  const change = async () => {
    await press('Change profile photo');
    await press('Select photo');
  };
  service.answer(PHOTO, { ...refuse('', 'This is no photo of you.'), times: 1 });
  await change();
  await see('This is no photo of you.');
  expect(openPages().map(({ name }) => name)).toEqual(['HomePage', 'AgentHomePage', 'AgentProfilePage']);
  expect(knownProfile('agent')?.profile).toBe(before);

  await change();
  await see('Successfully uploaded profile');
  expect(service.last(PHOTO).files).toMatchObject({ profile: [{ name: 'me.jpg' }] });
  await waitFor(() => expect(knownProfile('agent')?.profile).not.toBe(before));

  // the photo is stored, though its answer is lost
  const second = knownProfile('agent')?.profile;
  service.answer(PHOTO, { lost: true, times: 1 });
  await change();
  await waitFor(() => expect(knownProfile('agent')?.profile).not.toBe(second));
});

test('a photo that the phone hands over late is not sent for the agent who has signed in meanwhile', async () => {
  const { service } = await openApp({ page: ['AgentProfilePage'], as: 'agent' });
  const { until, release } = held();
  const photo = { uri: 'file:///me.jpg', mimeType: 'image/jpeg', width: 1, height: 1 };
  jest
    .mocked(Picker.launchImageLibraryAsync)
    .mockImplementationOnce(() => until.then(() => ({ canceled: false, assets: [photo] })));
  await press('Change profile photo');
  await press('Select photo');
  await enter(service.people.all[1]!, 'agent');
  await release();
  await passTime(1);
  expect(service.received(PHOTO)).toEqual([]);
});
