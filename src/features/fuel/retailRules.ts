import { divideRounded, ONE, type Amount } from '@/core/amount';
import type { LineRules } from './orderRules';

const rounded = (amount: Amount) => divideRounded(amount, ONE) * ONE;

/** Litres have three decimals, kyat are whole. Points are whole if kyat were typed, and exact if litres were typed. */
export const retailLiters: LineRules = {
  units: ['kyat', 'liter'],
  decimals: 3,
  order: {
    liter: (liter, per) => ({ liter, kyat: rounded((liter * per.kyat) / ONE), points: (liter * per.points) / ONE }),
    kyat: (kyat, per) => {
      const liter = per.kyat > 0n ? divideRounded(kyat * ONE, per.kyat) : 0n;
      return { liter, kyat, points: ((liter * per.points) / (ONE * ONE)) * ONE };
    },
  },
};
