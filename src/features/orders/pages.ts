import { comingSoon } from '@/core/ui/pages';

export const orderPages = {
  OrderTypeChooser: comingSoon<{ orderType: number }>(),
  D2dOrderDetailScreen: comingSoon<{ orderNumber: string }>(),
  TerminalOrderDetailScreen: comingSoon<{ orderNumber: string }>(),
  WholesalerOrderDetailScreen: comingSoon<{ orderNumber: string }>(),
  RetailWholesaleOrderDetailScreen: comingSoon<{ orderNumber: string }>(),
};
