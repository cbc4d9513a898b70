import { pagesIn } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';
import type { CashOutBalance } from '@/features/transfer/balances';

export const walletPages = {
  ...pagesIn(
    () => import('./part'),
    [
      'WalletHomePage',
      'WalletProfilePage',
      'AddCityPage',
      'GenerateQRPage',
      'GiftTransactionPage',
      'BorrowTransactionPage',
      'PointTransactionPage',
      'WalletDepositTransactionDetailPage',
      'WalletBorrowTransactionDetailPage',
      'PointTransactionDetailPage',
    ],
  ),
  PaymentServiceUpgradePage: comingSoon(),
  CashInMethodPage: comingSoon(),
  CashInAmountPage: comingSoon(),
  HowToCashInPage: comingSoon(),
  CashOutPage: comingSoon<{ from: CashOutBalance }>(),
  HowToCashOutPage: comingSoon(),
  AgentDirectoryPage: comingSoon(),
  ...pagesIn(() => import('./sitePages'), ['BankDepositWebPage', 'DepositPayslipWebPage']),
};
