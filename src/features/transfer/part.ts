import { member } from '@/core/navigation/pages';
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
  TransferConfirmPage,
  TransferOtpPage,
};
