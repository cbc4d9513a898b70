import { useState } from 'react';

import { customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import { ApiStateView } from '@/core/page/ApiStateView';
import { Page } from '@/core/page/Page';
import { useResult } from '@/core/page/useResult';
import { Product } from './product/Product';
import { ProductPlaceholder } from './product/ProductPlaceholder';
import { ProductVariantResponse } from './records';

const productPath = (slug: string, sku: string) => path`super-market/sale-product/${slug}/${sku}`;

type Props = { slug: string; sku: string };

export default function SupermarketProductDetailPage({ slug, sku }: Props) {
  const address = productPath(slug, sku);
  const { result, reload } = useResult(customer, address, ProductVariantResponse);
  const [title, setTitle] = useState('');
  return (
    <Page title={title} scroll={false} padded={false}>
      <ApiStateView result={result} retry={reload} loadingView={<ProductPlaceholder />}>
        {({ data }) => <Product openedFrom={address} product={data} onTitle={setTitle} />}
      </ApiStateView>
    </Page>
  );
}
