import type { BankAccount } from '@/core/api/sharedRecords';
import { member, page } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/pages';
import type { OrderForm, Shop } from './records';

const priceList = () => import('./PriceListPage');
const checkToBuy = () => import('./CheckToBuyPage');
const orderForm = () => import('./OrderFormPage');

export const fuelPages = {
  KelmFuelPage: comingSoon(),
  DoQrScanPage: comingSoon(),

  RetailShopListPage: member(priceList, { channel: 'retail' }),
  D2dPriceListPage: member(priceList, { channel: 'doorToDoor' }),
  WsoPriceListPage: member(priceList, { channel: 'terminal' }),
  WholesaleShopListPage: member(priceList, { channel: 'wholesale' }),
  WholesalerMarketPage: comingSoon<{ segment?: number }>(),

  RetailShopDetailPage: member(checkToBuy, { channel: 'retail' }),
  D2dCheckToBuyPage: member(checkToBuy, { channel: 'doorToDoor' }),
  WsoSellerDetailPage: member(checkToBuy, { channel: 'terminal' }),
  WholesaleShopDetailPage: page(() => import('./WholesaleShopDetailPage')),

  RetailOrderPage: member(orderForm, { channel: 'retail' }),
  D2dOrderFormPage: member(orderForm, { channel: 'doorToDoor' }),
  WsoOrderFormPage: member(orderForm, { channel: 'terminal' }),
  WholesaleOrderForm: member(orderForm, { channel: 'market' }),

  RetailOrderWebView: comingSoon<{ orderNumber: string }>(),
  D2dOrderWebPage: comingSoon<{ orderNumber: string }>(),
  WsoOrderWebPage: comingSoon<{ orderNumber: string }>(),
  WholesaleOrderWebPage: comingSoon<{ orderNumber: string }>(),
  DemandOrderWebView: comingSoon<{ orderNumber: string }>(),

  RetailShopInfoPage: comingSoon<{ shop: Shop }>(),
  D2dShopInfoPage: comingSoon<{ shop: Shop }>(),
  TerminalWholesaleShopInfoPage: comingSoon<{ shop: Shop }>(),
  RetailOrderShopDetailPage: comingSoon<{ form: OrderForm }>(),
  ShopDetailView: comingSoon<{ form: OrderForm }>(),
  TerminalWholesaleSellerDetailPage: comingSoon<{ form: OrderForm }>(),
  FuelTradersSellerDetailPage: comingSoon<{ form: OrderForm }>(),
  SellerBankInfoList: comingSoon<{ accounts: BankAccount[] }>(),
};
