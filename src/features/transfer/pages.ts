import { pagesIn } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';
import type { CashOutBalance } from './balances';

/** The ways onto the one road on which money moves. */
export const transferPages = {
  ...pagesIn(
    () => import('./part'),
    ['DepositTransferPage', 'BorrowTransferPage', 'PointTransferPage', 'TransferConfirmPage', 'TransferOtpPage'],
  ),
  // by the receiver's code
  DepositQrScanPage: comingSoon(),
  BorrowQrScanPage: comingSoon(),
  PointQrScanPage: comingSoon(),
  CashOutFormPage: comingSoon<{ from: CashOutBalance }>(),
};
