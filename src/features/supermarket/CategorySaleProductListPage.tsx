import ProductListPage from './ProductListPage';
import { allProducts } from './productLists';

/** The products of one category, found by its slug alone. */
export default function CategorySaleProductListPage({ slug = '', title }: { slug?: string; title: string }) {
  return <ProductListPage title={title} path={allProducts} query={{ category: slug }} />;
}
