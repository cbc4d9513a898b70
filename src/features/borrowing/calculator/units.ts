import type { TextKey } from '@/core/i18n/texts';

type Unit = {
  /** What the service calls it. */
  type: string;
  one: TextKey;
  several: TextKey;
  /** The instalment that the service tells for a period in this unit. */
  instalment: TextKey;
  /** What the rows of such a schedule are counted by. */
  row: TextKey;
};

/** What a period is counted in, and a schedule. */
export const units = {
  year: { type: '1', one: 'year', several: 'years', instalment: 'monthly_payment', row: 'year' },
  month: { type: '2', one: 'month', several: 'months', instalment: 'monthly_payment', row: 'month' },
  day: { type: '3', one: 'day', several: 'days', instalment: 'daily_payment', row: 'date' },
} satisfies Record<string, Unit>;

export type UnitName = keyof typeof units;
export const unitNames = Object.keys(units) as UnitName[];
