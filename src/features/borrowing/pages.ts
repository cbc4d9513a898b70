import { comingSoon } from '@/core/ui/pages';

export const borrowingPages = {
  MicrofinanceOverviewPage: comingSoon(),
  GiftBorrowOverviewPage: comingSoon(),
};
