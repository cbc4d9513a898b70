import { comingSoon } from '@/core/ui/pages';

export const agentPages = {
  AgentHomePage: comingSoon(),
  AgentProfilePage: comingSoon(),
  AgentDepositTransactionDetailPage: comingSoon<{ id: string }>(),
  CashbookTransactionDetailPage: comingSoon<{ id: string }>(),
  ShopTransferCashbookPage: comingSoon(),
  CashTransferWebPage: comingSoon(),
};
