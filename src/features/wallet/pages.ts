import { pagesIn } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';

export const walletPages = {
  WalletHomePage: comingSoon(),
  PointTransactionDetailPage: comingSoon<{ id: string }>(),
  WalletDepositTransactionDetailPage: comingSoon<{ id: string }>(),
  WalletBorrowTransactionDetailPage: comingSoon<{ id: string }>(),
  GiftTransactionPage: comingSoon(),
  ...pagesIn(() => import('./sitePages'), ['BankDepositWebPage', 'DepositPayslipWebPage']),
};
