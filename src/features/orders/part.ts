import { member } from '@/core/navigation/pages';
import OrderPage from './OrderPage';
import sitePages from './sitePages';

export default {
  ...sitePages,
  D2dOrderDetailScreen: member(OrderPage, { kind: 'doorToDoor' }),
  RetailWholesaleOrderDetailScreen: member(OrderPage, { kind: 'retail' }),
  WholesalerOrderDetailScreen: member(OrderPage, { kind: 'fuelTrader' }),
  TerminalOrderDetailScreen: member(OrderPage, { kind: 'terminalWholesale' }),
  FuelTradingOrderDetailScreen: member(OrderPage, { kind: 'demandOrder' }),
  PurchaseDemandDetailPage: member(OrderPage, { kind: 'purchaseDemand' }),
};
