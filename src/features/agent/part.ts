import AgentHomePage from './AgentHomePage';
import ShopCashTransferListPage from './ShopCashTransferListPage';
import SupplierCashTransferScreen from './SupplierCashTransferScreen';

export default {
  AgentHomePage,
  ShopCashTransferListPage,
  SupplierCashTransferScreen,
};
