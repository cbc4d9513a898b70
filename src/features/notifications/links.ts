import { reportError } from '@/core/device/reports';
import { pushPage } from '@/core/navigation/navigation';
import { rowOf } from '@/core/rowOf';
import { askToLogin } from '@/core/session/login';
import { isSignedIn } from '@/core/session/session';
import { settings } from '@/core/settings';

/** How the user came to a link: by a notification that was tapped, or by a link that the phone handed to the app. */
type LinkSource = 'tap' | 'link';

type LinkKind = {
  /** From where the kind can be opened; from elsewhere it leads nowhere. */
  from: readonly LinkSource[];
  /** Takes all that stands behind "&id=". */
  open: (id: string) => unknown;
  withoutId?: true;
  /** An id that cannot be read. */
  misread?: RegExp;
  /** A guest is asked to log in, and goes on to the target. */
  login?: { target: string; from: readonly LinkSource[] };
};

const both = ['tap', 'link'] as const;
const tapOnly = ['tap'] as const;
const linkOnly = ['link'] as const;

const kinds: Record<string, LinkKind> = {
  notification: { from: both, open: (id) => pushPage('CustomerNotificationDetailPage', { notificationId: id }) },
  agent_notification: {
    from: both,
    login: { target: 'profile', from: both },
    open: (id) => pushPage('AgentNotificationDetailPage', { notificationId: id }),
  },
  customer_profile: {
    from: both,
    login: { target: 'profile', from: both },
    withoutId: true,
    open: () => pushPage('ProfilePage'),
  },
  customer_point_transaction: { from: both, open: (id) => pushPage('PointTransactionDetailPage', { id }) },
  d2d_order: { from: both, open: (id) => pushPage('D2dOrderDetailScreen', { orderNumber: id }) },
  terminal_order: { from: both, open: (id) => pushPage('TerminalOrderDetailScreen', { orderNumber: id }) },
  fuel_trader_order: { from: both, open: (id) => pushPage('WholesalerOrderDetailScreen', { orderNumber: id }) },
  petrol_station_retail: {
    from: both,
    open: (id) => pushPage('RetailWholesaleOrderDetailScreen', { orderNumber: id }),
  },
  payment_service_deposit_transaction: {
    from: both,
    open: (id) => pushPage('WalletDepositTransactionDetailPage', { id }),
  },
  payment_service_borrow_transaction: {
    from: both,
    open: (id) => pushPage('WalletBorrowTransactionDetailPage', { id }),
  },
  agent_deposit_transaction: { from: both, open: (id) => pushPage('AgentDepositTransactionDetailPage', { id }) },
  agent_profile: { from: both, withoutId: true, open: () => pushPage('AgentProfilePage') },
  agent_cashbook_transaction: { from: tapOnly, open: (id) => pushPage('CashbookTransactionDetailPage', { id }) },
  shop_transfer_cashbook_transaction: {
    from: tapOnly,
    withoutId: true,
    open: () => pushPage('ShopTransferCashbookPage'),
  },
  shop_agent_transfer: { from: tapOnly, withoutId: true, open: () => pushPage('CashTransferWebPage') },
  importer_do_requistion: { from: tapOnly, withoutId: true, open: () => pushPage('ImporterDoMenu') },
  shipment_order: { from: linkOnly, open: (id) => pushPage('AgentNotificationDetailPage', { notificationId: id }) },
  community_notification_post: { from: both, open: (id) => pushPage('PostDetailPage', { postId: id }) },
  community_notification_friend_request: {
    from: both,
    login: { target: 'community', from: linkOnly },
    open: (id) => {
      const [customerId = '', customerType = ''] = id.split('&customer_type=');
      return pushPage('UserProfilePage', { customerId, customerType });
    },
  },
  community_notification_group: {
    from: both,
    login: { target: 'community', from: linkOnly },
    misread: /&view=(?!\d+$)/,
    open: (id) => {
      const [groupId = '', view] = id.split('&view=');
      return view === undefined
        ? pushPage('CommunityGroupDetailPage', { groupId })
        : pushPage('GroupMembersPage', { groupId, initialTab: Number(view) });
    },
  },
};

const prefix = `tovalin://${settings.linkHost}?type=`;

/** Opens what a link names, over the current page. One that the app does not know or cannot read changes nothing: any web page can send it. */
export function openLink(link: string | undefined, source: LinkSource) {
  const rest = link?.split(prefix)[1];
  const [name = ''] = rest?.split('&') ?? [];
  const id = rest?.split(/&id=(.*)/s)[1];
  const kind = rowOf(kinds, name);
  const isMisread = id === undefined ? !kind?.withoutId : kind?.misread?.test(id);
  if (!kind?.from.includes(source) || isMisread) return reportError(new Error('A link leads nowhere'));
  void kind.open(id ?? '');
  if (kind.login?.from.includes(source) && !isSignedIn())
    void askToLogin({ target: kind.login.target, homeWhenDismissed: true });
}
