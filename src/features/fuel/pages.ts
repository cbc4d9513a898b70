import { member, page } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';

const priceList = () => import('./PriceListPage');
const checkToBuy = () => import('./CheckToBuyPage');
const orderForm = () => import('./OrderFormPage');
const confirmation = () => import('./ConfirmationPage');
const sellerInfo = () => import('./SellerInfoPage');

export const fuelPages = {
  KelmFuelPage: page(() => import('./KelmFuelPage')),
  DoQrScanPage: comingSoon(),

  RetailShopListPage: member(priceList, { channel: 'retail' }),
  D2dPriceListPage: member(priceList, { channel: 'doorToDoor' }),
  WsoPriceListPage: member(priceList, { channel: 'terminal' }),
  WholesaleShopListPage: member(priceList, { channel: 'wholesale' }),
  WholesalerMarketPage: page(() => import('./WholesalerMarketPage')),

  RetailShopDetailPage: member(checkToBuy, { channel: 'retail' }),
  D2dCheckToBuyPage: member(checkToBuy, { channel: 'doorToDoor' }),
  WsoSellerDetailPage: member(checkToBuy, { channel: 'terminal' }),
  WholesaleShopDetailPage: page(() => import('./WholesaleShopDetailPage')),

  RetailOrderPage: member(orderForm, { channel: 'retail' }),
  D2dOrderFormPage: member(orderForm, { channel: 'doorToDoor' }),
  WsoOrderFormPage: member(orderForm, { channel: 'terminal' }),
  WholesaleOrderForm: member(orderForm, { channel: 'market' }),
  PurchaseDemandOrderFormPage: page(() => import('./DemandSaleFormPage')),

  RetailOrderWebView: member(confirmation, { kind: 'retail' }),
  D2dOrderWebPage: member(confirmation, { kind: 'doorToDoor' }),
  WsoOrderWebPage: member(confirmation, { kind: 'terminal' }),
  WholesaleOrderWebPage: member(confirmation, { kind: 'market' }),
  DemandOrderWebView: member(confirmation, { kind: 'demand' }),

  RetailShopInfoPage: member(sellerInfo, { title: 'shop_detail', shopHeading: 'seller_info' }),
  D2dShopInfoPage: member(sellerInfo, { title: 'shop_detail', shopHeading: 'seller_info' }),
  TerminalWholesaleShopInfoPage: member(sellerInfo, {
    title: 'seller_detail',
    sellerHeading: 'seller_info',
    event: 'TerminalWholesaleShopInfoPage',
  }),
  RetailOrderShopDetailPage: member(sellerInfo, {
    title: 'shop_detail',
    shopHeading: 'shop_detail',
    sellerHeading: 'seller_info',
  }),
  ShopDetailView: member(sellerInfo, { title: 'shop_detail', shopHeading: 'shop_info', sellerHeading: 'seller_info' }),
  TerminalWholesaleSellerDetailPage: member(sellerInfo, {
    title: 'seller_detail',
    sellerHeading: 'seller_info',
    event: 'TerminalWholesaleSellerDetailPage',
  }),
  FuelTradersSellerDetailPage: member(sellerInfo, {
    title: 'seller_detail',
    sellerHeading: 'seller_info',
    event: 'FuelTradersSellerDetailPage',
  }),
  SellerBankInfoList: page(() => import('./SellerBankInfoPage')),
};
