import { page } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';

export const supermarketPages = {
  SupermarketHomePage: comingSoon(),
  CategorySaleProductListPage: comingSoon<{ slug?: string; title: string }>(),
  ContactToSellWebView: page(() => import('./ContactToSellWebView')),
};
