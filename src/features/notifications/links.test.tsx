import { act, fireEvent } from '@testing-library/react-native';

import { settings } from '@/core/settings';
import {
  enter,
  goBack,
  miss,
  openApp,
  openLink as openFromPhone,
  openPages,
  screen,
  see,
  seePage,
  waitFor,
} from '../../../test/app';
import { openLink } from './links';

const link = (rest: string) => `tovalin://${settings.linkHost}?type=${rest}`;
const home = { name: 'HomePage', parameters: {} };

/** The page that each link opens from a tapped notification, and the one from elsewhere; undefined if none opens. */
const kinds: [rest: string, tapped: string | undefined, linked: string | undefined, parameters?: object][] = [
  ['notification&id=5', 'CustomerNotificationDetailPage', 'CustomerNotificationDetailPage', { notificationId: '5' }],
  ['agent_notification&id=5', 'AgentNotificationDetailPage', 'AgentNotificationDetailPage', { notificationId: '5' }],
  ['customer_profile', 'ProfilePage', 'ProfilePage'],
  ['customer_point_transaction&id=5', 'PointTransactionDetailPage', 'PointTransactionDetailPage', { id: '5' }],
  ['d2d_order&id=D-1&x=../1', 'D2dOrderDetailScreen', 'D2dOrderDetailScreen', { orderNumber: 'D-1&x=../1' }],
  ['terminal_order&id=5', 'TerminalOrderDetailScreen', 'TerminalOrderDetailScreen', { orderNumber: '5' }],
  ['fuel_trader_order&id=5', 'WholesalerOrderDetailScreen', 'WholesalerOrderDetailScreen', { orderNumber: '5' }],
  [
    'petrol_station_retail&id=5',
    'RetailWholesaleOrderDetailScreen',
    'RetailWholesaleOrderDetailScreen',
    { orderNumber: '5' },
  ],
  [
    'payment_service_deposit_transaction&id=5',
    'WalletDepositTransactionDetailPage',
    'WalletDepositTransactionDetailPage',
    { id: '5' },
  ],
  [
    'payment_service_borrow_transaction&id=5',
    'WalletBorrowTransactionDetailPage',
    'WalletBorrowTransactionDetailPage',
    { id: '5' },
  ],
  [
    'agent_deposit_transaction&id=5',
    'AgentDepositTransactionDetailPage',
    'AgentDepositTransactionDetailPage',
    { id: '5' },
  ],
  ['agent_profile', 'AgentProfilePage', 'AgentProfilePage'],
  ['agent_cashbook_transaction&id=5', 'CashbookTransactionDetailPage', undefined, { id: '5' }],
  ['shop_transfer_cashbook_transaction', 'ShopTransferCashbookPage', undefined],
  ['shop_agent_transfer', 'CashTransferWebPage', undefined],
  ['importer_do_requistion', 'ImporterDoMenu', undefined],
  ['shipment_order&id=5', undefined, 'AgentNotificationDetailPage', { notificationId: '5' }],
  ['community_notification_post&id=5', 'PostDetailPage', 'PostDetailPage', { postId: '5', fromLink: true }],
  [
    'community_notification_friend_request&id=5&customer_type=agent',
    'UserProfilePage',
    'UserProfilePage',
    { customerId: '5', customerType: 'agent' },
  ],
  ['community_notification_group&id=5', 'CommunityGroupDetailPage', 'CommunityGroupDetailPage', { groupId: '5' }],
  ['community_notification_group&id=5&view=1', 'GroupMembersPage', 'GroupMembersPage', { groupId: '5', initialTab: 1 }],
  ['nothing_known&id=5', undefined, undefined],
  ['constructor&id=5', undefined, undefined],
];

test('each kind of link opens its page above the present one; an unknown link opens nothing', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await openApp({ as: ['customer', 'wallet', 'agent'], page: ['CityPickerPage'] });
  const below = openPages();
  for (const [rest, tapped, linked, parameters = {}] of kinds) {
    for (const [page, open] of [
      [tapped, () => act(async () => openLink(link(rest), 'tap'))],
      [linked, () => openFromPhone(link(rest))],
    ] as const) {
      await open();
      await waitFor(() => expect(openPages()).toEqual(page ? [...below, { name: page, parameters }] : below));
      if (page) await goBack();
    }
  }
});

test('a link can start the app, and an unreadable one opens nothing', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await openApp({ link: link('d2d_order&id=D-1') });
  const order = { name: 'D2dOrderDetailScreen', parameters: { orderNumber: 'D-1' } };
  await waitFor(() => expect(openPages()).toEqual([home, order]));
  await openFromPhone(link('terminal_order'));
  await openFromPhone(link('community_notification_group&id=5&view=x'));
  await openFromPhone('tovalin://elsewhere.example');
  await act(async () => openLink(undefined, 'tap'));
  expect(openPages()).toEqual([home, order]);
});

const person = 'community_notification_friend_request&id=5&customer_type=agent';

test('a link to the profile shows a guest its login buttons, and no question in front of them', async () => {
  await openApp({ as: 'guest', link: link('customer_profile') });
  await see('Tovalin login');
  expect(screen.queryByText('Please log in or register first')).toBeNull();
});

test('the question to log in for a link closes when the user signs in, and the page stays', async () => {
  const { user } = await openApp({ as: 'guest', link: link(person) });
  await see('Please log in or register first');
  await enter(user);
  await miss('Please log in or register first');
  expect(openPages().at(-1)!.name).toBe('UserProfilePage');
});

test('a link that needs a login asks a guest above its page, and back closes both', async () => {
  await openApp({ as: 'guest', link: link(person) });
  await see('Please log in or register first');
  expect(openPages().at(-1)!.name).toBe('UserProfilePage');
  await goBack();
  expect(openPages()).toEqual([home]);
  // a second link closes the question and opens its own page
  await openFromPhone(link(person));
  await see('Please log in or register first');
  await openFromPhone(link('notification&id=6'));
  await miss('Please log in or register first');
  expect(openPages().at(-1)).toEqual({ name: 'CustomerNotificationDetailPage', parameters: { notificationId: '6' } });
  await openFromPhone(link(person));
  await see('Please log in or register first');
  await act(async () => void fireEvent.press(screen.getAllByText('Login').at(-1)!));
  await seePage('CustomerLoginPage', { target: 'community' });
});
