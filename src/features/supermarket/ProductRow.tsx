import { useWindowDimensions } from 'react-native';

import { ProductTile } from './ProductTile';
import type { SupermarketProduct } from './records';
import { SidewaysRow } from './SidewaysRow';

type Props = { title: string; products: SupermarketProduct[]; onAll: () => void };

/** A row of products that scrolls sideways, with a link to the whole list. */
export function ProductRow({ products, ...heading }: Props) {
  const { width } = useWindowDimensions();
  return (
    <SidewaysRow
      {...heading}
      items={products}
      // the last card is cut off, which shows that the row scrolls
      width={width / (width >= 800 ? 4.4 : 2.2)}
      renderItem={(product) => <ProductTile product={product} look="card" />}
    />
  );
}
