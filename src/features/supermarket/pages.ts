import { comingSoon } from '@/core/ui/pages';

export const supermarketPages = {
  SupermarketHomePage: comingSoon(),
};
