import { comingSoon } from '@/core/ui/pages';

export const orderPages = {
  D2dOrderDetailScreen: comingSoon<{ orderNumber: string }>(),
  TerminalOrderDetailScreen: comingSoon<{ orderNumber: string }>(),
  WholesalerOrderDetailScreen: comingSoon<{ orderNumber: string }>(),
  RetailWholesaleOrderDetailScreen: comingSoon<{ orderNumber: string }>(),
};
