import { divideRounded, exchange, groupDigits, latinDigits, readAmount, writeAmount, type Amount } from '@/core/amount';

export type Unit = 'liter' | 'kyat';

/** What one product line orders. One value, so that its parts never come from two different entries. */
export type Line = { liter: Amount; kyat: Amount; points: Amount };

/** What the customer typed on a line, and in which of its two fields: the other one follows from it. */
export type Entry = { unit: Unit; typed: string };

/** What the service asks and gives for each litre. */
export type PerLiter = { kyat: Amount; points: Amount };
