import { page, pagesIn } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';

export const agentPages = {
  AgentHomePage: comingSoon(),
  AgentProfilePage: comingSoon(),
  AgentDepositTransactionDetailPage: comingSoon<{ id: string }>(),
  CashbookTransactionDetailPage: comingSoon<{ id: string }>(),
  ShopTransferCashbookPage: comingSoon(),
  DepositTransactionPage: comingSoon(),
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
