import { pagesIn } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';

export const walletPages = {
  ...pagesIn(
    () => import('./part'),
    [
      'WalletHomePage',
      'WalletProfilePage',
      'PaymentServiceUpgradePage',
      'AddCityPage',
      'GenerateQRPage',
      'CashInMethodPage',
      'CashInAmountPage',
      'CashInQrCardPage',
      'HowToCashInPage',
      'CashOutPage',
      'BankCashOutPage',
      'HowToCashOutPage',
      'GiftTransactionPage',
      'BorrowTransactionPage',
      'PointTransactionPage',
      'WalletDepositTransactionDetailPage',
      'WalletBorrowTransactionDetailPage',
      'PointTransactionDetailPage',
    ],
  ),
  AgentDirectoryPage: comingSoon(),
  ...pagesIn(() => import('./sitePages'), ['BankDepositWebPage', 'DepositPayslipWebPage']),
};
