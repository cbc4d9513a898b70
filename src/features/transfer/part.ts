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
  TransferConfirmPage,
  TransferOtpPage,
};
