import { page, pagesIn } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';

export const agentPages = {
  ...pagesIn(
    () => import('./part'),
    [
      'AgentHomePage',
      'AgentProfilePage',
      'AgentUpgradeRequestPage',
      'AgentCashInPage',
      'AgentCashOutPage',
      'ShopCashTransferListPage',
      'SupplierCashTransferScreen',
    ],
  ),

  AgentScanPayPage: comingSoon(),
  AgentReceiveQrPage: comingSoon(),
  AgentCashInToCustomerScreen: comingSoon(),
  AgentTransferMoneyPage: comingSoon(),
  SellerAgreementContractWebPage: page(() => import('./SellerAgreementContractWebPage')),
  ...pagesIn(
    () => import('./sitePages'),
    [
      'AgentBankDepositWebView',
      'AgentDepositPaySlipWebView',
      'CashbookTransferPaySlipWebView',
      'CashTransferWebPage',
      'SellerAgreementFormWebPage',
      'SupermarketContactToSellWebPage',
      'SupermarketSaleWebPage',
    ],
  ),
};
