import ProductListPage from './ProductListPage';
import { allProducts } from './productLists';

/** The products of a category of which only the service's name for it is known. */
export default function CategorySaleProductListPage({ slug = '', title }: { slug?: string; title: string }) {
  return <ProductListPage title={title} path={allProducts} query={{ category: slug }} />;
}
