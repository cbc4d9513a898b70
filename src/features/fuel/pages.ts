import type { BankAccount } from '@/core/api/sharedRecords';
import { comingSoon } from '@/core/ui/pages';
import type { Purchase } from './channels';
import type { OrderForm, Shop } from './records';

/** What a price list is filtered by when it opens. */
type Filter = { productId?: string; cityId?: string };

export const fuelPages = {
  KelmFuelPage: comingSoon(),

  RetailShopListPage: comingSoon<Filter>(),
  D2dPriceListPage: comingSoon<Filter>(),
  WsoPriceListPage: comingSoon<Filter & { terminalId?: string }>(),
  WholesaleShopListPage: comingSoon<Filter>(),
  WholesalerMarketPage: comingSoon<{ segment?: number }>(),

  RetailShopDetailPage: comingSoon<{ shopId: string }>(),
  D2dCheckToBuyPage: comingSoon<{ shopId: string }>(),
  WsoSellerDetailPage: comingSoon<{ sellerId: string }>(),
  WholesaleShopDetailPage: comingSoon<{ shopId: string }>(),

  RetailOrderPage: comingSoon<{ purchase: Purchase }>(),
  D2dOrderFormPage: comingSoon<{ purchase: Purchase }>(),
  WsoOrderFormPage: comingSoon<{ purchase: Purchase }>(),
  WholesaleOrderForm: comingSoon<{ purchase: Purchase }>(),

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
