import { page, pagesIn } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';

export const agentPages = {
  AgentHomePage: comingSoon(),
  AgentProfilePage: comingSoon(),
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
