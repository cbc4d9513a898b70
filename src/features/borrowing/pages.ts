import { page } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';

export const borrowingPages = {
  MicrofinanceOverviewPage: comingSoon(),
  GiftBorrowOverviewPage: comingSoon(),
  CreditRegistrationWebPage: page(() => import('./CreditRegistrationWebPage')),
};
