import { page, pagesIn } from '@/core/navigation/pages';

export const borrowingPages = {
  ...pagesIn(
    () => import('./part'),
    [
      'MicrofinanceOverviewPage',
      'GiftBorrowOverviewPage',
      'LoanFormPage',
      'LoanHistoryPage',
      'LoanDetailPage',
      'BorrowPolicyPage',
      'BorrowCalculatorPage',
    ],
  ),
  CreditRegistrationWebPage: page(() => import('./CreditRegistrationWebPage')),
};
