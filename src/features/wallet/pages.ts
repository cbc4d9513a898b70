import { member } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/pages';

export const walletPages = {
  WalletLoginPage: member(() => import('@/features/account/LoginPage'), { brand: 'wallet' }),
  WalletHomePage: comingSoon(),
  PointTransactionDetailPage: comingSoon<{ id: string }>(),
  WalletDepositTransactionDetailPage: comingSoon<{ id: string }>(),
  WalletBorrowTransactionDetailPage: comingSoon<{ id: string }>(),
};
