import { groupDigits, withoutZeros } from '@/core/amount';
import { customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import type { Outcome } from '@/core/api/result';
import type { TextKey } from '@/core/i18n/texts';
import { CalculationResponse, type Calculation } from './records';
import { units, type UnitName } from './units';

/** The form's values, as typed. */
export type LoanTerms = { amount: string; rate: string; period: string; unit: UnitName };
/** The result with the terms it was calculated for: the user may have changed the form since. */
export type Costs = { loan: LoanTerms; calculation: Calculation };

/** Checked in this order; only the first fault is shown. */
const checks: { field: keyof LoanTerms; wrong: string; says: TextKey }[] = [
  { field: 'amount', wrong: '', says: 'borrow_amount_require' },
  { field: 'rate', wrong: '', says: 'interest_rate_require' },
  { field: 'period', wrong: '', says: 'borrow_period_require' },
  { field: 'amount', wrong: '0', says: 'borrow_amount_not_be_zero' },
  { field: 'rate', wrong: '0', says: 'interest_rate_not_be_zero' },
  { field: 'period', wrong: '0', says: 'borrow_period_not_be_zero' },
];
export const faultIn = (loan: LoanTerms) => checks.find(({ field, wrong }) => loan[field] === wrong);

// the loan form passes on what the user has typed there, which may be no number
const digitsOf = (text: string) => withoutZeros(groupDigits(text).replaceAll(',', ''));

/** The calculator's first values. With an amount and a number of days it can calculate at once. */
export function openingLoan(amount: string, days: string): LoanTerms {
  const loan: LoanTerms = { amount: digitsOf(amount), rate: '10', period: digitsOf(days), unit: 'day' };
  return faultIn(loan) ? { ...loan, unit: 'year' } : loan;
}

export async function calculate(loan: LoanTerms): Promise<Outcome<Costs>> {
  const { amount, rate, period, unit } = loan;
  const outcome = await customer.get(
    path`microfinance/borrowing/calculator?borrowamount=${amount}&interestrate=${rate}&borrowperiod=${period}&selectedType=${units[unit].type}`,
    CalculationResponse,
  );
  return outcome.state === 'data' ? { ...outcome, data: { loan, calculation: outcome.data.data } } : outcome;
}
