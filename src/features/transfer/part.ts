import { member } from '@/core/navigation/pages';
import CashOutFormPage from './CashOutFormPage';
import QrScanPage from './QrScanPage';
import QrTransferPage from './QrTransferPage';
import TransferConfirmPage from './TransferConfirmPage';
import TransferMenuPage from './TransferMenuPage';
import TransferOtpPage from './TransferOtpPage';

export default {
  DepositTransferPage: member(TransferMenuPage, {
    title: 'dt',
    toCustomer: 'depositToCustomer',
    toAgent: 'depositToAgent',
  }),
  BorrowTransferPage: member(TransferMenuPage, {
    title: 'borrow_transfer',
    toCustomer: 'borrowedToCustomer',
    toAgent: 'borrowedToAgent',
  }),
  PointTransferPage: member(TransferMenuPage, {
    title: 'pt',
    toCustomer: 'pointsToCustomer',
    toAgent: 'pointsToAgent',
  }),

  DepositQrScanPage: member(QrScanPage, {
    event: 'deposit_qrscan_page',
    transfers: { customer: 'depositToCustomer', agent: 'depositToAgent' },
  }),
  BorrowQrScanPage: member(QrScanPage, {
    event: 'borrow_qrscan_page',
    transfers: { customer: 'borrowedToCustomer', agent: 'borrowedToAgent' },
  }),
  PointQrScanPage: member(QrScanPage, {
    event: 'point_qrscan_page',
    transfers: { customer: 'pointsToCustomer', agent: 'pointsToAgent' },
  }),
  QrTransferPage,

  CashOutFormPage,

  TransferConfirmPage,
  TransferOtpPage,
};
