import { comingSoon } from '@/core/ui/pages';

export const notificationPages = {
  CustomerNotificationDetailPage: comingSoon<{ notificationId: string }>(),
  AgentNotificationDetailPage: comingSoon<{ notificationId: string }>(),
};
