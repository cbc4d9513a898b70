import { pagesIn } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';

export const orderPages = {
  OrderTypeChooser: comingSoon<{ orderType: number }>(),
  PurchaseDemandOrderListPage: comingSoon(),
  FuelTradingOrderDetailScreen: comingSoon<{ orderNumber: string }>(),
  PurchaseDemandDetailPage: comingSoon<{ orderNumber: string }>(),
  D2dOrderDetailScreen: comingSoon<{ orderNumber: string }>(),
  TerminalOrderDetailScreen: comingSoon<{ orderNumber: string }>(),
  WholesalerOrderDetailScreen: comingSoon<{ orderNumber: string }>(),
  RetailWholesaleOrderDetailScreen: comingSoon<{ orderNumber: string }>(),
  ...pagesIn(
    () => import('./sitePages'),
    [
      'D2dDoRequisitionCreateWebView',
      'D2dDoRequisitionDetailWebView',
      'RetailDoRequisitionCreateWebView',
      'RetailDoRequisitionDetailWebView',
      'TerminalDoRequisitionCreateWebView',
      'TerminalDoRequisitionDetailWebView',
      'FuelTradersDoRequisitionCreateWebView',
      'FuelTradersDoRequisitionDetailWebView',
      'FuelTradingDoRequisitionCreateWebView',
      'FuelTradingDoRequisitionDetailWebView',
      'ImporterDoRequisitionCreateWebView',
      'ImporterDoRequisitionDetailWebView',
      'DoRequisitionDetailWebView',
      'D2dOrderInvoiceWebView',
      'RetailOrderInvoiceWebView',
      'TerminalOrderInvoiceWebView',
      'WholesaleOrderWebView',
      'OrderManagementWebView',
      'StockBalanceWebView',
    ],
  ),
};
