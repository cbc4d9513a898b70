import { serviceNumbers, type OrderType } from '@/core/session/services';

/**
 * Names an order in the notes about submits without an answer (`unanswered.ts`). With an id it means the orders of one
 * form, without it all orders of a list. Phones have stored these words, so they must not change.
 */
export const orderSubject = (kind: OrderType | 'purchaseDemand', ...one: string[]) => ({
  about: kind === 'purchaseDemand' ? ['demand sale', ...one] : ['order', serviceNumbers[kind], ...one],
});
