import type { Close } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';

export const notificationPages = {
  NotificationListPage: comingSoon<{ close: Close<true> }>(),
  WalletNotificationListPage: comingSoon(),
  AgentNotificationScreen: comingSoon(),
  CustomerNotificationDetailPage: comingSoon<{ notificationId: string }>(),
  AgentNotificationDetailPage: comingSoon<{ notificationId: string }>(),
};
