import { page, pagesIn } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/page/pages';

export const supermarketPages = {
  ...pagesIn(
    () => import('./part'),
    [
      'SupermarketHomePage',
      'ProductCategoryPage',
      'ProductListPage',
      'SuperMarketSearchPage',
      'SupermarketProductDetailPage',
      'OfficialStoreListPage',
      'OfficialStoreDetailPage',
      'SuperMarketSellerInfoPage',
    ],
  ),
  CategorySaleProductListPage: comingSoon<{ slug?: string; title: string }>(),
  ContactToSellWebView: page(() => import('./ContactToSellWebView')),
};
