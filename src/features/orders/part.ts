import { member } from '@/core/navigation/pages';
import DoQrScanPage from './DoQrScanPage';
import DoRequisitionListPage from './DoRequisitionListPage';
import ImporterDoMenu from './ImporterDoMenu';
import OrderPage from './OrderPage';
import OrderTypeChooser from './OrderTypeChooser';
import PurchaseDemandOrderListPage from './PurchaseDemandOrderListPage';
import sitePages from './sitePages';

export default {
  ...sitePages,
  OrderTypeChooser,
  PurchaseDemandOrderListPage,
  D2dOrderDetailScreen: member(OrderPage, { kind: 'doorToDoor' }),
  RetailWholesaleOrderDetailScreen: member(OrderPage, { kind: 'retail' }),
  WholesalerOrderDetailScreen: member(OrderPage, { kind: 'fuelTrader' }),
  TerminalOrderDetailScreen: member(OrderPage, { kind: 'terminalWholesale' }),
  FuelTradingOrderDetailScreen: member(OrderPage, { kind: 'demandOrder' }),
  PurchaseDemandDetailPage: member(OrderPage, { kind: 'purchaseDemand' }),
  DoQrScanPage,
  DoRequisitionListPage,
  ImporterDoMenu,
};
