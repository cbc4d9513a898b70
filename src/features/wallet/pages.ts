import { comingSoon } from '@/core/ui/pages';

export const walletPages = {
  WalletLoginPage: comingSoon<{ kind?: string }>(),
  WalletHomePage: comingSoon(),
  PointTransactionDetailPage: comingSoon<{ id: string }>(),
  WalletDepositTransactionDetailPage: comingSoon<{ id: string }>(),
  WalletBorrowTransactionDetailPage: comingSoon<{ id: string }>(),
};
