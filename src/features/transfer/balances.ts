/** What a wallet holds. */
export type Balance = 'deposit' | 'borrow' | 'point';
/** What an agent pays from. */
export type AgentBalance = 'agentDeposit' | 'cashbook';
/** Points cannot be paid out. */
export type CashOutBalance = Exclude<Balance, 'point'>;
