import { pagesIn } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';

export const orderPages = {
  DoQrScanPage: comingSoon(),
  ImporterDoMenu: comingSoon(),
  ...pagesIn(
    () => import('./part'),
    [
      'OrderTypeChooser',
      'PurchaseDemandOrderListPage',
      'D2dOrderDetailScreen',
      'RetailWholesaleOrderDetailScreen',
      'WholesalerOrderDetailScreen',
      'TerminalOrderDetailScreen',
      'FuelTradingOrderDetailScreen',
      'PurchaseDemandDetailPage',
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
