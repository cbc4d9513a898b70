import { pagesIn } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';

export const fuelPages = {
  DoQrScanPage: comingSoon(),
  ...pagesIn(
    () => import('./part'),
    [
      'KelmFuelPage',
      'RetailShopListPage',
      'D2dPriceListPage',
      'WsoPriceListPage',
      'WholesaleShopListPage',
      'WholesalerMarketPage',
      'RetailShopDetailPage',
      'D2dCheckToBuyPage',
      'WsoSellerDetailPage',
      'WholesaleShopDetailPage',
      'RetailOrderPage',
      'D2dOrderFormPage',
      'WsoOrderFormPage',
      'WholesaleOrderForm',
      'PurchaseDemandOrderFormPage',
      'RetailOrderWebView',
      'D2dOrderWebPage',
      'WsoOrderWebPage',
      'WholesaleOrderWebPage',
      'DemandOrderWebView',
      'RetailShopInfoPage',
      'D2dShopInfoPage',
      'TerminalWholesaleShopInfoPage',
      'RetailOrderShopDetailPage',
      'ShopDetailView',
      'TerminalWholesaleSellerDetailPage',
      'FuelTradersSellerDetailPage',
      'SellerBankInfoList',
    ],
  ),
};
