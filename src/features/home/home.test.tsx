import { act, fireEvent } from '@testing-library/react-native';
import { AppState, Linking } from 'react-native';

import { pushPage } from '@/core/navigation/navigation';
import { reloadProfile } from '@/core/session/profile';
import { appBuild, appVersion } from '@/core/settings';
import {
  goBack,
  holdBack,
  miss,
  openApp,
  passTime,
  press,
  screen,
  see,
  seeBelow,
  seePage,
  waitFor,
} from '../../../test/app';

let mockGreetingIsLost = false;
jest.mock('./BirthdayGreeting', () => {
  if (mockGreetingIsLost) throw new Error('The connection was lost');
  return jest.requireActual<object>('./BirthdayGreeting');
});

test('the home page sends one request for each thing that it shows', async () => {
  const { service } = await openApp({
    given: ({ user }) => {
      user.profile = { unread_notification: 100 };
    },
  });
  await see('99+');
  await see(/^Fuel prices change at midnight/);
  expect(
    service
      .received()
      .map(({ path }) => path)
      .sort(),
  ).toEqual(['check-for-update', 'customer/profile', 'home-slider']);
});

test('a customer who comes back to the app sees how many notifications have arrived meanwhile', async () => {
  const { user } = await openApp();
  await see('3');
  user.profile = { unread_notification: 8 };
  for (const state of ['background', 'active'] as const)
    await act(async () => jest.mocked(AppState.addEventListener).mock.calls.forEach(([, told]) => told(state)));
  await see('8');
});

test('after a change of the language, the texts of the service change as well, though an answer in the old one comes late', async () => {
  const { service } = await openApp();
  await see(/^Fuel prices change at midnight/);
  const late = holdBack(service, 'check-for-update');
  for (const step of ['Settings', 'Language', '中文']) await press(step);
  await goBack();
  await goBack();
  await see(/^油价将于午夜调整/);
  await late();
  await passTime(1);
  await see(/^油价将于午夜调整/);
});

test('entries for customers open the login for a guest, with the page that opens afterwards', async () => {
  await openApp({ as: 'guest' });
  await press('Delivery order QR');
  await seePage('CustomerLoginPage', { target: 'ScanQrDoPrePage' });
  await goBack();
  await press('See all');
  await press('Shipment');
  await seePage('CustomerLoginPage', { target: 'shipment' });
  await goBack();
  await press('Agent Portal');
  await seePage('AgentLoginPage', { target: 'agent' });
  await goBack();
  await press('Payment service');
  await seePage('WalletHomePage');
  await goBack();
  await press('Microfinance');
  await press('Register');
  await seePage('KelmRegisterPage', { target: 'borrow' });
  await goBack();
  await press('Microfinance');
  await press('Login');
  await seePage('CustomerLoginPage', { target: 'borrow' });
});

test('the same entries open at once for those who are signed in', async () => {
  await openApp({ as: ['customer', 'agent', 'wallet'] });
  await press('Delivery order QR');
  await seePage('DoQrScanPage');
  await goBack();
  await press('Agent Portal');
  await seePage('AgentHomePage');
  await goBack();
  await press('Payment service');
  await seePage('WalletHomePage');
});

describe('the update prompt', () => {
  const outdated = {
    result: 1,
    message: '',
    data: { up_to_date: 0, app_latest_version: '3.0.0', app_latest_link: 'https://store.example/tovalin' },
  };
  const stored = (build: string) => ({ version: JSON.stringify({ ...outdated, build }) });
  const thisBuild = `${appVersion} ${appBuild}`;

  test.each([
    ['the service says so', {}, { body: outdated }, true],
    ['the service said so to this build and cannot be reached', stored(thisBuild), { offline: true }, true],
    ['only the build before this one was told so', stored('1.0.0 100'), { offline: true }, false],
    ['the service no longer says so', stored(thisBuild), {}, false],
  ])('when %s', async (_, store, oddity, prompts) => {
    await openApp({
      stored: store,
      given: ({ service }) => {
        service.answer('check-for-update', oddity);
      },
    });
    await seeBelow('3'); // unread notifications: the first answers are here
    await (prompts ? see(/3\.0\.0/) : miss('Update is available!'));
  });

  test('cannot be closed, except if the phone cannot open the link', async () => {
    await openApp({
      given: ({ service }) => {
        service.answer('check-for-update', { body: outdated });
      },
    });
    await see('Update is available!');
    await goBack();
    await press('Update');
    await see('Update is available!');
    jest.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error());
    await press('Update');
    await press('Close');
    await miss('Update is available!');
    // the settings check the version again, which must not bring the prompt back
    await press('Settings');
    await see('Tovalin is out of date');
    await goBack();
    await miss('Update is available!');
  });

  test('appears only on the home page', async () => {
    await openApp({
      page: ['TovalinSettingsPage'],
      given: ({ service }) => {
        service.answer('check-for-update', { body: outdated });
      },
    });
    await see('Tovalin is out of date');
    await miss('Update is available!');
    await goBack();
    await see('Update is available!');
  });
});

test("the hotel's web page opens where its app is not installed", async () => {
  jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error());
  await openApp({
    given: ({ service }) => {
      service.answer('check-for-update', {
        body: {
          result: 1,
          data: { up_to_date: 1, kelm_hotel_app_open: 1, kelm_hotel_link: 'https://hotel.example/rooms' },
        },
      });
    },
  });
  await see('3');
  await press('Travel and tours');
  await see('Kelm Hotel');
  await act(async () => {
    fireEvent.press(screen.getAllByText('Continue')[0]!);
  });
  await seePage('AdminPanelWebView', { url: 'https://hotel.example/rooms', title: 'Kelm Hotel' });
  expect(Linking.openURL).toHaveBeenCalledWith(expect.stringMatching(/^kelmhotel:/));
});

test('after a start without a connection, the home page loads what is missing as soon as any request succeeds', async () => {
  let reconnect = () => undefined as void;
  const { service } = await openApp({
    given: ({ service }) => {
      reconnect = service.answer('*', { offline: true });
    },
  });
  await see('No internet connection');
  // the address of the hotel's web page is not loaded yet
  await press('Travel and tours');
  await see('Kelm Hotel');
  await act(async () => void fireEvent.press(screen.getAllByText('Continue')[0]!));
  await see('Something went wrong');
  reconnect();
  await act(async () => void pushPage('GeneralInfoLibraryPage'));
  await see('Laws');
  await goBack();
  await see(/^Fuel prices change at midnight/);
  await see('3');
  await waitFor(() => expect(service.received('home-slider')).toHaveLength(1));
});

test('the home page repeats a request whose answer was lost', async () => {
  await openApp({ given: ({ service }) => void service.answer('customer/profile', { lost: true, times: 1 }) });
  await see('3');
});

test('if the code of the birthday greeting fails to load, the home page works, and the greeting comes later', async () => {
  mockGreetingIsLost = true;
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  await openApp({
    given: ({ user }) => {
      user.profile = { is_birthday: 1 };
    },
  });
  await see('3');
  mockGreetingIsLost = false;
  await press('Settings');
  await goBack();
  await see('Happy Birthday!');
});

test('back closes the birthday greeting first, and then asks before it leaves the app', async () => {
  await openApp({
    given: ({ user }) => {
      user.profile = { is_birthday: 1 };
    },
  });
  await see('Happy Birthday!');
  await goBack();
  await miss('Happy Birthday!');
  await goBack();
  await press('No');
  await miss('Do you want to leave the app?');
});

test('back closes a dialog above the home page, also after the page has rendered again', async () => {
  const { user } = await openApp();
  await press('Travel and tours');
  await see('Kelm Hotel');
  user.profile = { unread_notification: 7 };
  await act(async () => void reloadProfile('customer'));
  await seeBelow('7');
  await goBack();
  await miss('Kelm Hotel');
  await miss('Do you want to leave the app?');
});

test("a tap on an iPhone's clock scrolls the home page up, since only one view takes that tap", async () => {
  await openApp();
  await see(/^Fuel prices change at midnight/);
  const views = screen.root.findAll(({ type }) => (type as unknown) === 'RCTScrollView');
  expect(views.length).toBeGreaterThan(1);
  expect(views.filter(({ props }) => props.scrollsToTop !== false).length).toBe(1);
});
