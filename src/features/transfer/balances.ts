/** What a wallet holds. */
export type Balance = 'deposit' | 'borrow' | 'point';
/** Points cannot be paid out. */
export type CashOutBalance = Exclude<Balance, 'point'>;
