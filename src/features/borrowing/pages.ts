import { page, pagesIn } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';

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
    ],
  ),
  BorrowCalculatorPage: comingSoon<{ amount?: string; period?: string }>(),
  CreditRegistrationWebPage: page(() => import('./CreditRegistrationWebPage')),
};
