import { member } from '@/core/navigation/pages';
import AgentCashInToCustomerScreen from './AgentCashInToCustomerScreen';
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
  AgentTransferMoneyPage: member(TransferMenuPage, {
    title: 'transfer_money',
    toCustomer: 'agentToCustomer',
    toAgent: 'agentToAgent',
  }),

  DepositQrScanPage: member(QrScanPage, {
    event: 'deposit_qrscan_page',
    receivers: { customer: 'depositToCustomer', agent: 'depositToAgent' },
  }),
  BorrowQrScanPage: member(QrScanPage, {
    event: 'borrow_qrscan_page',
    receivers: { customer: 'borrowedToCustomer', agent: 'borrowedToAgent' },
  }),
  PointQrScanPage: member(QrScanPage, {
    event: 'point_qrscan_page',
    receivers: { customer: 'pointsToCustomer', agent: 'pointsToAgent' },
  }),
  AgentScanPayPage: member(QrScanPage, {
    receivers: { customer: 'agentToCustomer', agent: 'agentToAgent' },
  }),
  QrTransferPage,

  CashOutFormPage,
  AgentCashInToCustomerScreen,

  TransferConfirmPage,
  TransferOtpPage,
};
