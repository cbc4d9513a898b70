/** The balances that a payment can be taken from. */
export const funds = ['deposit', 'borrow', 'point'] as const;
export type Fund = (typeof funds)[number];
/** Points cannot be paid out. */
export type CashOutFund = Exclude<Fund, 'point'>;
