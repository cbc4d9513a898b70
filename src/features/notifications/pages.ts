import { pagesIn } from '@/core/navigation/pages';

export const notificationPages = pagesIn(
  () => import('./part'),
  [
    'NotificationListPage',
    'CommunityNotificationsPage',
    'WalletNotificationListPage',
    'AgentNotificationScreen',
    'CustomerNotificationDetailPage',
    'CommunityNotificationDetailPage',
    'WalletNotificationDetailPage',
    'AgentNotificationDetailPage',
  ],
);
