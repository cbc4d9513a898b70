import { useState } from 'react';

import type { Query } from '@/core/api/http';
import type { Path } from '@/core/api/path';
import { useTexts } from '@/core/i18n/texts';
import { Page } from '@/core/page/Page';
import { ProductList, useProducts } from './ProductList';

type Props = { title: string; /** What it lists. */ path: Path; query?: Query };

/** Products of one kind, as a list or a grid. */
export default function ProductListPage({ title, path, query }: Props) {
  const t = useTexts();
  const [asGrid, setAsGrid] = useState(false);
  const products = useProducts(path, query);
  const other = asGrid
    ? ({ icon: 'list', label: t('as_list') } as const)
    : ({ icon: 'grid', label: t('as_grid') } as const);
  return (
    <Page title={title} actions={[{ ...other, onPress: () => setAsGrid(!asGrid) }]} scroll={false} padded={false}>
      <ProductList products={products} asGrid={asGrid} />
    </Page>
  );
}
