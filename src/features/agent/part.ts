import AgentCashInPage from './AgentCashInPage';
import AgentCashOutPage from './AgentCashOutPage';
import AgentHomePage from './AgentHomePage';
import AgentProfilePage from './AgentProfilePage';
import AgentUpgradeRequestPage from './AgentUpgradeRequestPage';
import ShopCashTransferListPage from './ShopCashTransferListPage';
import SupplierCashTransferScreen from './SupplierCashTransferScreen';

export default {
  AgentHomePage,
  AgentProfilePage,
  AgentUpgradeRequestPage,
  AgentCashInPage,
  AgentCashOutPage,
  ShopCashTransferListPage,
  SupplierCashTransferScreen,
};
