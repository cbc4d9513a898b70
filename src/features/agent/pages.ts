import { pagesIn } from '@/core/navigation/pages';

export const agentPages = pagesIn(
  () => import('./part'),
  [
    'AgentHomePage',
    'AgentProfilePage',
    'AgentUpgradeRequestPage',
    'AgentCashInPage',
    'AgentCashOutPage',
    'ShopCashTransferListPage',
    'SupplierCashTransferScreen',
    'SellerAgreementContractWebPage',
    'AgentBankDepositWebView',
    'AgentDepositPaySlipWebView',
    'CashbookTransferPaySlipWebView',
    'CashTransferWebPage',
    'SellerAgreementFormWebPage',
    'SupermarketContactToSellWebPage',
    'SupermarketSaleWebPage',
  ],
);
