import { divideRounded, groupDigits, latinDigits, type Amount } from '@/core/amount';
import type { LineRules } from './orderRules';

const ONE = 1000n;
const DECIMALS = 3;

const rounded = (amount: Amount) => divideRounded(amount, ONE) * ONE;

/** What a field of litres shows: with commas, and with the point and the decimals as they are typed. A comma just typed is the point of some keyboards. */
export function groupLiters(text: string): string {
  const [whole = '', ...decimals] = latinDigits(text).replace(/,$/, '.').split('.');
  if (decimals.length === 0) return groupDigits(whole);
  return `${groupDigits(whole) || '0'}.${decimals.join('').replace(/\D/g, '').slice(0, DECIMALS)}`;
}

/** A petrol station sells thousandths of a litre, for whole kyat. Points are whole for a sum of kyat, but exact for an amount of litres. */
export const retailLiters: LineRules = {
  units: ['kyat', 'liter'],
  decimals: true,
  order: {
    liter: (liter, per) => ({ liter, kyat: rounded((liter * per.kyat) / ONE), points: (liter * per.points) / ONE }),
    kyat: (kyat, per) => {
      const liter = per.kyat > 0n ? divideRounded(kyat * ONE, per.kyat) : 0n;
      return { liter, kyat, points: ((liter * per.points) / (ONE * ONE)) * ONE };
    },
  },
};
