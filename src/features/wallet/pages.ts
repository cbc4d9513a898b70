import { pagesIn } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';
import type { CashOutBalance } from '@/features/transfer/balances';

export const walletPages = {
  ...pagesIn(() => import('./part'), ['WalletHomePage', 'WalletProfilePage', 'AddCityPage']),
  PaymentServiceUpgradePage: comingSoon(),

  GenerateQRPage: comingSoon(),
  CashInMethodPage: comingSoon(),
  CashInAmountPage: comingSoon(),
  HowToCashInPage: comingSoon(),
  CashOutPage: comingSoon<{ from: CashOutBalance }>(),
  HowToCashOutPage: comingSoon(),
  AgentDirectoryPage: comingSoon(),

  GiftTransactionPage: comingSoon(),
  BorrowTransactionPage: comingSoon(),
  PointTransactionPage: comingSoon(),
  WalletDepositTransactionDetailPage: comingSoon<{ id: string; afterTransfer?: boolean }>(),
  WalletBorrowTransactionDetailPage: comingSoon<{ id: string; afterTransfer?: boolean }>(),
  PointTransactionDetailPage: comingSoon<{ id: string; afterTransfer?: boolean }>(),
  ...pagesIn(() => import('./sitePages'), ['BankDepositWebPage', 'DepositPayslipWebPage']),
};
