import AgentCashInPage from './AgentCashInPage';
import AgentCashOutPage from './AgentCashOutPage';
import AgentHomePage from './AgentHomePage';
import AgentProfilePage from './AgentProfilePage';
import AgentUpgradeRequestPage from './AgentUpgradeRequestPage';
import SellerAgreementContractWebPage from './SellerAgreementContractWebPage';
import ShopCashTransferListPage from './ShopCashTransferListPage';
import sitePages from './sitePages';
import SupplierCashTransferScreen from './SupplierCashTransferScreen';

export default {
  ...sitePages,
  SellerAgreementContractWebPage,

  AgentHomePage,
  AgentProfilePage,
  AgentUpgradeRequestPage,
  AgentCashInPage,
  AgentCashOutPage,
  ShopCashTransferListPage,
  SupplierCashTransferScreen,
};
