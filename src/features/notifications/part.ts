import { member } from '@/core/navigation/pages';
import NotificationListPage from './NotificationListPage';
import NotificationPage from './NotificationPage';

export default {
  NotificationListPage: member(NotificationListPage, { of: 'customer' }),
  CommunityNotificationsPage: member(NotificationListPage, { of: 'community' }),
  WalletNotificationListPage: member(NotificationListPage, { of: 'wallet' }),
  AgentNotificationScreen: member(NotificationListPage, { of: 'agent' }),

  CustomerNotificationDetailPage: member(NotificationPage, { of: 'customer' }),
  CommunityNotificationDetailPage: member(NotificationPage, { of: 'community' }),
  WalletNotificationDetailPage: member(NotificationPage, { of: 'wallet' }),
  AgentNotificationDetailPage: member(NotificationPage, { of: 'agent' }),
};
