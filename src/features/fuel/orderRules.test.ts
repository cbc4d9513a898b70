import { formatAmount, writeAmount } from '@/core/amount';
import { lineFields, lineOf, splitUp, totalOf, wholeLiters, type Line, type LineRules, type Unit } from './orderRules';
import { retailLiters } from './retailRules';

const item = (price: string, points = '2') => ({ sale_price: price, sale_point: points });
const read = (line: Line | undefined) => line && [line.liter, line.kyat, line.points].map(writeAmount);

// the last three are the expected litres, kyat and points, calculated by hand
const entries: [
  rules: string,
  typed: string,
  unit: Unit,
  price: string,
  points: string,
  liter: string,
  kyat: string,
  earned: string,
][] = [
  ['whole', '10', 'liter', '3000', '2', '10', '30000', '20'],
  ['whole', '1234', 'liter', '2,500', '1', '1234', '3085000', '1234'],
  ['whole', '10000', 'kyat', '3000', '2', '3', '10000', '6'],
  ['whole', '2999', 'kyat', '3000', '2', '0', '2999', '0'],
  ['whole', '10000', 'kyat', '0', '2', '0', '10000', '0'],
  ['retail', '5000', 'kyat', '2500', '2', '2', '5000', '4'],
  ['retail', '1000', 'kyat', '3000', '5', '0.333', '1000', '1'],
  ['retail', '2000', 'kyat', '3000', '5', '0.667', '2000', '3'],
  ['retail', '5000000', 'kyat', '2000', '1', '2500', '5000000', '2500'],
  ['retail', '2.5', 'liter', '2500', '3', '2.5', '6250', '7.5'],
  ['retail', '2.', 'liter', '2500', '3', '2', '5000', '6'],
  ['retail', '1,234.5', 'liter', '2000', '0', '1234.5', '2469000', '0'],
  ['retail', '0.125', 'liter', '2500', '0', '0.125', '313', '0'],
  ['retail', '100', 'kyat', '0', '2', '0', '100', '0'],
  ['retail', '9007199254740993', 'kyat', '1', '0', '9007199254740993', '9007199254740993', '0'],
];

test.each(entries)('%s: %s %s at %s kyat and %s points', (rules, typed, unit, price, points, liter, kyat, earned) => {
  const line = lineOf(rules === 'retail' ? retailLiters : wholeLiters, item(price, points), { unit, typed });
  expect(read(line)).toEqual([liter, kyat, earned]);
});

test('a line is undefined before an amount is typed, and 0 without a price in whole kyat', () => {
  expect(lineOf(wholeLiters, item('3000'), undefined)).toBeUndefined();
  for (const price of ['', '-', 'null', '-100', '2500.5'])
    expect(read(lineOf(retailLiters, item(price), undefined))).toEqual(['0', '0', '0']);
  expect(read(lineOf(wholeLiters, item('3000'), { unit: 'liter', typed: '' }))).toEqual(['0', '0', '0']);
});

test('lines without litres are sent empty and do not count', () => {
  const line = (typed: string, unit: Unit, price: string) => lineOf(wholeLiters, item(price), { unit, typed })!;
  const lines = {
    12: line('10', 'liter', '3000'),
    7: line('2999', 'kyat', '3000'),
    9: line('', 'liter', '3000'),
    4: line('5', 'liter', '0'),
  };
  const total = (rules: LineRules) => Object.values(totalOf(rules, lines)).map(writeAmount);

  const sent = {
    amount_12: '10',
    price_12: '30000',
    amount_7: '',
    price_7: '',
    amount_9: '',
    price_9: '',
    amount_4: '',
    price_4: '',
  };
  expect(lineFields(wholeLiters, lines)).toEqual(sent);
  expect(total(wholeLiters)).toEqual(['30000', '20']);

  const free = { ...wholeLiters, free: true as const };
  expect(lineFields(free, lines)).toEqual({ ...sent, amount_4: '5', price_4: '0' });
  expect(total(free)).toEqual(['30000', '30']);
});

const rate = { point: '1', mmk: '10' };
test.each([
  [100_000n, { deposit: '60,000', borrow: '50,000' }, rate, '-10,000'],
  [100_000n, { deposit: '100,000' }, rate, '0'],
  [1_000n, { point: '150' }, rate, '-500'],
  [100_000n, { deposit: '50,000', borrow: '20,000', point: '3,000' }, rate, '0'],
  [100_000n, { point: '25' }, { point: '10', mmk: '1000' }, '97,500'],
  [100_000n, { point: '25' }, undefined, '100,000'],
  [100_000n, { deposit: '', borrow: '' }, rate, '100,000'],
])('what is left to pay of %s kyat after %j', (total, split, points, balance) =>
  expect(formatAmount(splitUp(total * 1000n, split, points).balance)).toBe(balance),
);
