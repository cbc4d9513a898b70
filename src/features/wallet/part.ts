import { member } from '@/core/navigation/pages';
import AddCityPage from './AddCityPage';
import GenerateQRPage from './GenerateQRPage';
import HistoryPage from './histories/HistoryPage';
import TransactionPage from './histories/TransactionPage';
import WalletHomePage from './WalletHomePage';
import WalletProfilePage from './WalletProfilePage';

export default {
  WalletHomePage,
  WalletProfilePage,
  AddCityPage,

  GenerateQRPage,

  GiftTransactionPage: member(HistoryPage, { of: 'deposit' }),
  BorrowTransactionPage: member(HistoryPage, { of: 'borrow' }),
  PointTransactionPage: member(HistoryPage, { of: 'point' }),
  WalletDepositTransactionDetailPage: member(TransactionPage, { of: 'deposit' }),
  WalletBorrowTransactionDetailPage: member(TransactionPage, { of: 'borrow' }),
  PointTransactionDetailPage: member(TransactionPage, { of: 'point' }),
};
