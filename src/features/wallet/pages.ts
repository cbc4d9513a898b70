import { pagesIn } from '@/core/navigation/pages';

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
      'AgentDirectoryPage',
      'AgentDetailPage',
      'GiftTransactionPage',
      'BorrowTransactionPage',
      'PointTransactionPage',
      'WalletDepositTransactionDetailPage',
      'WalletBorrowTransactionDetailPage',
      'PointTransactionDetailPage',
      // an agent's
      'AgentReceiveQrPage',
      'DepositTransactionPage',
      'AgentCashbookPage',
      'ShopTransferCashbookPage',
      'AgentDepositTransactionDetailPage',
      'CashbookTransactionDetailPage',
      'ShopTransferTransactionDetailPage',
    ],
  ),
  ...pagesIn(() => import('./sitePages'), ['BankDepositWebPage', 'DepositPayslipWebPage']),
};
