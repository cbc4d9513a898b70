import { comingSoon } from '@/core/ui/page/pages';
import type { CashOutBalance } from './balances';

/** The ways onto the one road on which money moves. */
export const transferPages = {
  // to a customer or an agent, by phone number
  DepositTransferPage: comingSoon(),
  BorrowTransferPage: comingSoon(),
  PointTransferPage: comingSoon(),
  // by the receiver's code
  DepositQrScanPage: comingSoon(),
  BorrowQrScanPage: comingSoon(),
  PointQrScanPage: comingSoon(),
  CashOutFormPage: comingSoon<{ from: CashOutBalance }>(),
};
