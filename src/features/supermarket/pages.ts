import { page, pagesIn } from '@/core/navigation/pages';

export const supermarketPages = {
  ...pagesIn(
    () => import('./part'),
    [
      'SupermarketHomePage',
      'ProductCategoryPage',
      'ProductListPage',
      'CategorySaleProductListPage',
      'SuperMarketSearchPage',
      'SupermarketProductDetailPage',
      'OfficialStoreListPage',
      'OfficialStoreDetailPage',
      'SuperMarketSellerInfoPage',
    ],
  ),
  ContactToSellWebView: page(() => import('./ContactToSellWebView')),
};
