import CategorySaleProductListPage from './CategorySaleProductListPage';
import OfficialStoreDetailPage from './OfficialStoreDetailPage';
import OfficialStoreListPage from './OfficialStoreListPage';
import ProductCategoryPage from './ProductCategoryPage';
import ProductListPage from './ProductListPage';
import SupermarketHomePage from './SupermarketHomePage';
import SupermarketProductDetailPage from './SupermarketProductDetailPage';
import SuperMarketSearchPage from './SuperMarketSearchPage';
import SuperMarketSellerInfoPage from './SuperMarketSellerInfoPage';

export default {
  SupermarketHomePage,
  ProductCategoryPage,
  ProductListPage,
  CategorySaleProductListPage,
  SuperMarketSearchPage,
  SupermarketProductDetailPage,
  OfficialStoreListPage,
  OfficialStoreDetailPage,
  SuperMarketSellerInfoPage,
};
