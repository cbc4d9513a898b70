import { useWindowDimensions } from 'react-native';

import { ProductTile } from './ProductTile';
import type { SupermarketProduct } from './records';
import { SidewaysRow } from './SidewaysRow';

type Props = { title: string; products: SupermarketProduct[]; onAll: () => void };

/** Some products of a kind, and the way to all of them. */
export function ProductRow({ products, ...heading }: Props) {
  const { width } = useWindowDimensions();
  return (
    <SidewaysRow
      {...heading}
      items={products}
      // the one that is cut off tells that there are more
      width={width / (width >= 800 ? 4.4 : 2.2)}
      renderItem={(product) => <ProductTile product={product} look="card" />}
    />
  );
}
