import { serviceNumbers, type OrderType } from '@/core/session/services';
import { isBlank } from '@/core/text';
import type { OrderForm } from './records';

/**
 * What may have been stored without an answer: one order for its form, all of a kind for the list that shows them.
 * Phones hold notes in these words, which therefore stay as they are.
 */
export const orderSubject = (kind: OrderType | 'purchaseDemand', ...one: string[]) => ({
  about: kind === 'purchaseDemand' ? ['demand sale', ...one] : ['order', serviceNumbers[kind], ...one],
});

/** Who sells: a shop, or the seller where there is none. */
export const nameOf = ({ shop_name, seller_name }: Pick<OrderForm, 'shop_name' | 'seller_name'>) =>
  [shop_name, seller_name].find((name) => !isBlank(name)) ?? '-';
