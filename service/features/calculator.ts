import { divideRounded } from '@/core/amount';
import { CalculationResponse, type Repayment } from '@/features/borrowing/calculator/records';
import { fieldErrors, ok, refuse, takes, words, type Feature } from '../kit';

/** A bank's year has 360 days and its months have 30. */
const YEAR = 360;
const MONTH = 30;
const LONGEST = 10 * YEAR;
/** By `selectedType`, in days: the unit in which the period is given, and the time between two instalments. */
const units: Record<string, { length: number; instalment: number }> = {
  1: { length: YEAR, instalment: MONTH },
  2: { length: MONTH, instalment: MONTH },
  3: { length: 1, instalment: 1 },
};

/** `whole` × `part` / `parts`, rounded to whole kyat. */
const share = (whole: number, part: number, parts: number) =>
  Number(divideRounded(BigInt(whole) * BigInt(part), BigInt(parts)));

/** One instalment every `step` days. Each is the difference of two rounded totals, so that all add up to the whole. */
function repay(total: number, interest: number, days: number, step: number): Repayment[] {
  return Array.from({ length: Math.ceil(days / step) }, (_, row) => {
    const until = (whole: number, rows: number) => share(whole, Math.min(rows * step, days), days);
    const within = (whole: number) => until(whole, row + 1) - until(whole, row);
    return {
      no: String(row + 1),
      principal: within(total) - within(interest),
      interest: within(interest),
      payment: within(total),
    };
  });
}

/** The cost of a loan. Instalments do not lower the interest: it is due on the full amount until the end. */
export const calculator: Feature = ({ get }) =>
  get('microfinance/borrowing/calculator', CalculationResponse, ({ query, signedIn }) => {
    signedIn();
    takes(query, ['borrowamount', 'interestrate', 'borrowperiod', 'selectedType']);
    const unit = units[query.selectedType!];
    const asked = [query.borrowamount!, query.interestrate!, query.borrowperiod!];
    if (!unit || !asked.every((text) => /^0*[1-9]\d{0,11}$/.test(text)))
      return fieldErrors({
        borrowamount: words('Please enter whole numbers.', 'ကိန်းပြည့် ထည့်ပါ။', '请输入整数。'),
      });
    const [amount, rate, period] = asked.map(Number) as [number, number, number];
    const days = period * unit.length;
    if (days > LONGEST)
      return refuse(words('We lend for ten years at most.', 'အများဆုံး ဆယ်နှစ်အထိသာ ချေးပေးပါသည်။', '贷款期限最长为十年。'));

    const interest = share(amount, rate * days, 100 * YEAR);
    const total = amount + interest;
    const by = (step: number) => repay(total, interest, days, step);
    return ok({
      borrowamount: amount,
      interestrate: rate,
      borrowperiod: period,
      monthlyamount: by(unit.instalment)[0]!.payment,
      totalamount: total,
      totalinterestrate: interest,
      schedulelist: { year: by(YEAR), month: by(MONTH), day: by(1), yearcount: Math.ceil(days / YEAR) },
    });
  });
