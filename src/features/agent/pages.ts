import { page, pagesIn } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';

export const agentPages = {
  ...pagesIn(() => import('./part'), ['AgentHomePage', 'ShopCashTransferListPage', 'SupplierCashTransferScreen']),
  AgentProfilePage: comingSoon(),
  AgentUpgradeRequestPage: comingSoon(),
  AgentCashInPage: comingSoon(),
  AgentCashOutPage: comingSoon(),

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
