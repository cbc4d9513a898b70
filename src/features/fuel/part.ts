import { member } from '@/core/navigation/pages';
import CheckToBuyPage from './CheckToBuyPage';
import ConfirmationPage from './ConfirmationPage';
import DemandSaleFormPage from './DemandSaleFormPage';
import KelmFuelPage from './KelmFuelPage';
import OrderFormPage from './OrderFormPage';
import PriceListPage from './PriceListPage';
import SellerBankInfoPage from './SellerBankInfoPage';
import SellerInfoPage from './SellerInfoPage';
import WholesalerMarketPage from './WholesalerMarketPage';
import WholesaleShopDetailPage from './WholesaleShopDetailPage';

export default {
  KelmFuelPage,

  RetailShopListPage: member(PriceListPage, { channel: 'retail' }),
  D2dPriceListPage: member(PriceListPage, { channel: 'doorToDoor' }),
  WsoPriceListPage: member(PriceListPage, { channel: 'terminal' }),
  WholesaleShopListPage: member(PriceListPage, { channel: 'wholesale' }),
  WholesalerMarketPage,

  RetailShopDetailPage: member(CheckToBuyPage, { channel: 'retail' }),
  D2dCheckToBuyPage: member(CheckToBuyPage, { channel: 'doorToDoor' }),
  WsoSellerDetailPage: member(CheckToBuyPage, { channel: 'terminal' }),
  WholesaleShopDetailPage,

  RetailOrderPage: member(OrderFormPage, { channel: 'retail' }),
  D2dOrderFormPage: member(OrderFormPage, { channel: 'doorToDoor' }),
  WsoOrderFormPage: member(OrderFormPage, { channel: 'terminal' }),
  WholesaleOrderForm: member(OrderFormPage, { channel: 'market' }),
  PurchaseDemandOrderFormPage: DemandSaleFormPage,

  RetailOrderWebView: member(ConfirmationPage, { kind: 'retail' }),
  D2dOrderWebPage: member(ConfirmationPage, { kind: 'doorToDoor' }),
  WsoOrderWebPage: member(ConfirmationPage, { kind: 'terminal' }),
  WholesaleOrderWebPage: member(ConfirmationPage, { kind: 'market' }),
  DemandOrderWebView: member(ConfirmationPage, { kind: 'purchaseDemand' }),

  RetailShopInfoPage: member(SellerInfoPage, { title: 'shop_detail', shopHeading: 'seller_info' }),
  D2dShopInfoPage: member(SellerInfoPage, { title: 'shop_detail', shopHeading: 'seller_info' }),
  TerminalWholesaleShopInfoPage: member(SellerInfoPage, {
    title: 'seller_detail',
    sellerHeading: 'seller_info',
    event: 'TerminalWholesaleShopInfoPage',
  }),
  RetailOrderShopDetailPage: member(SellerInfoPage, {
    title: 'shop_detail',
    shopHeading: 'shop_detail',
    sellerHeading: 'seller_info',
  }),
  ShopDetailView: member(SellerInfoPage, {
    title: 'shop_detail',
    shopHeading: 'shop_info',
    sellerHeading: 'seller_info',
  }),
  TerminalWholesaleSellerDetailPage: member(SellerInfoPage, {
    title: 'seller_detail',
    sellerHeading: 'seller_info',
    event: 'TerminalWholesaleSellerDetailPage',
  }),
  FuelTradersSellerDetailPage: member(SellerInfoPage, {
    title: 'seller_detail',
    sellerHeading: 'seller_info',
    event: 'FuelTradersSellerDetailPage',
  }),
  SellerBankInfoList: SellerBankInfoPage,
};
