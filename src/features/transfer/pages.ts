import { pagesIn } from '@/core/navigation/pages';

/** The one road on which money moves, and the ways onto it. */
export const transferPages = pagesIn(
  () => import('./part'),
  [
    // by phone number
    'DepositTransferPage',
    'BorrowTransferPage',
    'PointTransferPage',
    'AgentTransferMoneyPage',
    // by the receiver's code
    'DepositQrScanPage',
    'BorrowQrScanPage',
    'PointQrScanPage',
    'AgentScanPayPage',
    'QrTransferPage',
    'CashOutFormPage',
    'AgentCashInToCustomerScreen',
    'TransferConfirmPage',
    'TransferOtpPage',
  ],
);
