import { act } from '@testing-library/react-native';

import { settings } from '@/core/settings';
import { goBack, openApp, openLink as openFromPhone, openPages, press, see, waitFor } from '../../../test/app';
import { openLink } from './links';

const link = (rest: string) => `tovalin://${settings.linkHost}?type=${rest}`;
const home = { name: 'HomePage', parameters: {} };

const kinds: [rest: string, tapped: string, linked: string, parameters?: object][] = [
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
  ['agent_cashbook_transaction&id=5', 'CashbookTransactionDetailPage', 'HomePage', { id: '5' }],
  ['shop_transfer_cashbook_transaction', 'ShopTransferCashbookPage', 'HomePage'],
  ['shop_agent_transfer', 'CashTransferWebPage', 'HomePage'],
  ['importer_do_requistion', 'ImporterDoMenu', 'HomePage'],
  ['shipment_order&id=5', 'HomePage', 'AgentNotificationDetailPage', { notificationId: '5' }],
  ['community_notification_post&id=5', 'PostDetailPage', 'PostDetailPage', { postId: '5' }],
  [
    'community_notification_friend_request&id=5&customer_type=agent',
    'UserProfilePage',
    'UserProfilePage',
    { customerId: '5', customerType: 'agent' },
  ],
  ['community_notification_group&id=5', 'CommunityGroupDetailPage', 'CommunityGroupDetailPage', { groupId: '5' }],
  ['community_notification_group&id=5&view=1', 'GroupMembersPage', 'GroupMembersPage', { groupId: '5', initialTab: 1 }],
  ['nothing_known&id=5', 'HomePage', 'HomePage'],
  ['constructor&id=5', 'HomePage', 'HomePage'],
];

test('each kind of link opens its page with home below it, by a tap and from elsewhere', async () => {
  await openApp({ as: ['customer', 'wallet', 'agent'] });
  for (const [rest, tapped, linked, parameters = {}] of kinds) {
    for (const [page, open] of [
      [tapped, () => act(async () => openLink(link(rest), 'tap'))],
      [linked, () => openFromPhone(link(rest))],
    ] as const) {
      await open();
      await waitFor(() =>
        expect(openPages()).toEqual(page === 'HomePage' ? [home] : [home, { name: page, parameters }]),
      );
      await goBack();
    }
  }
});

test('a link can start the app, and one that cannot be read leaves the pages as they are', async () => {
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

test('a guest is asked to log in over the page that was opened, and goes home without an answer', async () => {
  await openApp({ as: 'guest', link: link('agent_notification&id=5') });
  await see('Login');
  expect(openPages().at(-1)!.name).toBe('AgentNotificationDetailPage');
  await goBack();
  expect(openPages()).toEqual([home]);
  await openFromPhone(link('community_notification_friend_request&id=5&customer_type=agent'));
  await press('Login');
  await waitFor(() =>
    expect(openPages().at(-1)).toEqual({
      name: 'CustomerLoginPage',
      parameters: { target: 'community', pendingItem: undefined },
    }),
  );
});
