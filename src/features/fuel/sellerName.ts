import { isBlank } from '@/core/text';
import type { Shop } from './records';

/** Who sells: a shop, or the seller where there is none. */
export const sellerName = ({ shop_name, seller_name }: Pick<Shop, 'shop_name' | 'seller_name'>) =>
  [shop_name, seller_name].find((name) => !isBlank(name)) ?? '-';
