import { Text } from '@/core/ui/Text';
import type { SupermarketProduct } from './records';

type Props = {
  product: SupermarketProduct;
  /** A row of a list, or a card in a grid or a row that scrolls sideways. */ look: 'row' | 'card';
};

/** A product to press, wherever products are listed. */
export const ProductTile = ({ product }: Props) => <Text>{product.title}</Text>;
