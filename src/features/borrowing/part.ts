import { member } from '@/core/navigation/pages';
import BorrowPolicyPage from './BorrowPolicyPage';
import BorrowCalculatorPage from './calculator/BorrowCalculatorPage';
import LoanDetailPage from './LoanDetailPage';
import LoanFormPage from './LoanFormPage';
import LoanHistoryPage from './LoanHistoryPage';
import OverviewPage from './OverviewPage';

export default {
  MicrofinanceOverviewPage: member(OverviewPage, { side: 'microfinance' }),
  GiftBorrowOverviewPage: member(OverviewPage, { side: 'wallet' }),
  LoanFormPage,
  LoanHistoryPage,
  LoanDetailPage,
  BorrowPolicyPage,
  BorrowCalculatorPage,
};
