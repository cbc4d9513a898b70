import { act, fireEvent } from '@testing-library/react-native';

import { settings } from '@/core/settings';
import type { Service } from '../../../service';
import { time, words } from '../../../service/kit';
import { move } from '../../../service/money';
import { countUnread, noticesFor, notify } from '../../../service/notices';
import {
  enter,
  goBack,
  holdBack,
  miss,
  openApp,
  openLink,
  openPages,
  press,
  screen,
  see,
  seePage,
  waitFor,
} from '../../../test/app';
import type { InboxName } from './inboxes';

const given = (inbox: InboxName, titles: string[], about = '') => ({
  given({ service: { people } }: { service: Service }) {
    const [user, other] = people.all;
    for (const notice of noticesFor(people, user!, inbox)) notice.to = other!;
    for (const title of titles)
      notify(people, {
        to: user!,
        inbox,
        title: words(title, title),
        description: words('Told', 'Told'),
        about,
        at: time(),
        by: other,
      });
  },
});
const shownLabels = (label: string) => screen.queryAllByLabelText(label).length;
const pressFirst = async (label: string) => {
  await act(async () => void fireEvent.press(screen.getAllByLabelText(label)[0]!));
};

test.each([
  ['NotificationListPage', 'customer', 'customer', 'notification'],
  ['WalletNotificationListPage', 'wallet', 'wallet', 'gift/notification'],
  ['AgentNotificationScreen', 'agent', 'agent', 'agent-portal/notification'],
] as const)('%s: notifications are opened, marked and deleted, each by one call', async (page, as, inbox, path) => {
  const { service, user } = await openApp({ page: [page], as, ...given(inbox, ['First', 'Second', 'Third']) });
  const unread = () => countUnread(service.people, user, inbox);
  await see('Third');
  expect(shownLabels('Mark as read')).toBe(3);
  await press('Third');
  await see(/^Created at .* \(just now\)$/);
  await goBack();
  await waitFor(() => expect(shownLabels('Mark as read')).toBe(2));

  await pressFirst('Mark as read');
  await waitFor(() => expect(shownLabels('Mark as read')).toBe(1));
  expect(unread()).toBe(1);

  // the service deletes the notification, but its answer is lost
  service.answer(`${path}/*/delete`, { lost: true, times: 1 });
  await pressFirst('Delete');
  await press('Cancel');
  await pressFirst('Delete');
  await act(async () => void fireEvent.press(screen.getAllByText('Delete').at(-1)!));
  await see(/No Internet/);
  await miss('Third');
  expect(service.received(`${path}/*/delete`)).toHaveLength(1);

  const answer = holdBack(service, `${path}/*/delete`, { result: 0, message: 'Not now' });
  await pressFirst('Delete');
  await act(async () => void fireEvent.press(screen.getAllByText('Delete').at(-1)!));
  await see('Loading');
  await answer();
  await see('Not now');
  await see('Second');
  await miss('Loading');
});

test('the count at home changes also if "Mark as read" is answered late, and a new notification is added to the list', async () => {
  const { service, user } = await openApp(given('customer', ['First', 'Second', 'Third']));
  const tell = (title: string) =>
    notify(service.people, {
      to: user,
      inbox: 'customer',
      title: words(title, title),
      description: words('Told', 'Told'),
      about: '',
      at: time(),
    });
  await see('3');
  await press('Notifications');
  await see('Third');
  const answer = holdBack(service, 'notification/*/mask-as-read');
  await pressFirst('Mark as read');
  await goBack();
  await waitFor(() => expect(service.received('customer/profile').length).toBeGreaterThan(1));
  await answer();
  await see('2');

  await press('Notifications');
  await act(async () => void fireEvent.press(screen.getAllByLabelText('Delete').at(-1)!));
  await act(async () => void fireEvent.press(screen.getAllByText('Delete').at(-1)!));
  await miss('First');
  tell('Fourth');
  await press('Third');
  await goBack();
  for (const title of ['Second', 'Third', 'Fourth']) await see(title);
});

test('in the community, one notification can be marked as unread, and all as read', async () => {
  const { service, user } = await openApp({
    page: ['CommunityNotificationsPage'],
    ...given('community', ['Liked', 'Asked'], 'community_notification_post&id=7'),
  });
  const unread = () => countUnread(service.people, user, 'community');
  await press('Mark all as read');
  await waitFor(() => expect(unread()).toBe(0));
  await waitFor(() => expect(shownLabels('Menu')).toBe(2));
  await pressFirst('Menu');
  await press('Mark as unread');
  await waitFor(() => expect(unread()).toBe(1));
  await pressFirst('Menu');
  await see('Mark as read');
  await press('Delete');
  await act(async () => void fireEvent.press(screen.getAllByText('Delete').at(-1)!));
  await miss('Asked');
  expect(unread()).toBe(0);
  await press('Liked');
  await press('CONTINUE');
  await seePage('PostDetailPage', { postId: '7' });
});

test('received money comes with a notification, which leads to the transaction', async () => {
  const { service, user } = await openApp({ as: 'wallet', page: ['WalletHomePage'] });
  await see('2');
  const id = move(service.people, {
    kind: words('Cash in', 'ငွေသွင်း'),
    from: [service.people.all[2]!, 'agentDeposit'],
    to: [user, 'deposit'],
    amount: 7_500,
  });
  await press('Notifications');
  await press('7,500 kyat came into your deposit from Zaw Lin Htet.');
  await press('CONTINUE');
  await seePage('WalletDepositTransactionDetailPage', { id: String(id) });
  await see('7,500 kyat');
  for (const page of ['WalletNotificationDetailPage', 'WalletNotificationListPage', 'WalletHomePage']) {
    await goBack();
    await seePage(page);
  }
});

const told = (fields: object) => ({ body: { result: 1, message: 'success', data: { title: 'Told', ...fields } } });
const link = (about: string) => `tovalin://${settings.linkHost}?${about}`;

test('times have one format, and "CONTINUE" shows only for links that the app knows', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { service } = await openApp();
  for (const [fields, texts, goesOn] of [
    [
      { created_at: '2024-03-05 14:07:00', ago: '2 days ago', read_at: null, deep_link: link('type=d2d_order&id=5') },
      ['Read at -', 'Created at 5 Mar,24 | 14:07 PM (2 days ago)'],
      true,
    ],
    [
      { created_at: '2024-12-31 00:05:00', read_at: '2024-12-31 9:30', deep_link: link('') },
      ['Read at 31 Dec,24 | 09:30 AM', 'Created at 31 Dec,24 | 00:05 AM'],
      false,
    ],
    [{ created_at: 'yesterday', ago: 'a day ago' }, ['Created at yesterday (a day ago)'], false],
    [{ deep_link: 'https://tovalin.example/?type=d2d_order&id=5' }, ['Created at '], false],
  ] as const) {
    service.answer('notification/*', { ...told(fields), times: 1 });
    await openLink(link('type=notification&id=5'));
    for (const text of texts) await see(text);
    expect(screen.queryByText('CONTINUE') !== null).toBe(goesOn);
    await goBack();
  }
  service.answer('notification/*', { ...told({ deep_link: link('type=agent_profile') }), times: 1 });
  await openLink(link('type=notification&id=5'));
  await press('CONTINUE');
  expect(openPages().map(({ name }) => name)).toEqual(['HomePage']);
});

test("an agent's notification asks for the agent's login, and shows after it", async () => {
  const { service, user } = await openApp({ as: 'customer' });
  const [notice] = noticesFor(service.people, user, 'agent');
  await openLink(link(`type=agent_notification&id=${notice!.id}`));
  await press('Login');
  await seePage('AgentLoginPage', { target: 'return' });
  await enter(user, 'agent');
  await goBack();
  await see(/^Created at/);
});

test('after a 401 for the list of notifications, the agent is signed out', async () => {
  const { service, user } = await openApp({ as: 'agent', page: ['AgentHomePage'] });
  await see('2,400,000 kyat');
  const answer = holdBack(service, 'agent-portal/notification');
  await press('Notifications');
  await seePage('AgentNotificationScreen');
  service.people.signOut(user, 'agent');
  await answer();
  await goBack();
  await seePage('AgentLoginPage');
});
