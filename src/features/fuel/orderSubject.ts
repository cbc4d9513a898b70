import { serviceNumbers, type OrderType } from '@/core/session/services';

/**
 * What may have been stored without an answer: one order for its form, all of a kind for the list that shows them.
 * Phones hold notes in these words, which therefore stay as they are.
 */
export const orderSubject = (kind: OrderType | 'purchaseDemand', ...one: string[]) => ({
  about: kind === 'purchaseDemand' ? ['demand sale', ...one] : ['order', serviceNumbers[kind], ...one],
});
