import { exchange, formatAmount, groupDigits, readAmount, writeAmount } from './amount';

test.each([
  ['1500', '1500', '1,500'],
  ['1,250,000', '1250000', '1,250,000'],
  ['-1234.5', '-1234.5', '-1,235'],
  ['0.001', '0.001', '0'],
  [' 007.10 ', '7.1', '7'],
  ['12.', '12', '12'],
  [2.5, '2.5', '3'],
  // has more digits than a number can keep
  ['90071992547409931.999', '90071992547409931.999', '90,071,992,547,409,932'],
])('%j is read as the amount %s and shown as %s', (value, written, shown) => {
  expect(writeAmount(readAmount(value)!)).toBe(written);
  expect(formatAmount(value)).toBe(shown);
});

test.each([undefined, '', 'null', '-', '1,50', '12,3456', '1.5.2', '1e5', '0.0001', '5 kyat'])(
  '%j is no amount and is shown unchanged',
  (value) => {
    expect(readAmount(value)).toBeUndefined();
    expect(formatAmount(value)).toBe(value ?? '');
  },
);

test.each([
  ['', ''],
  ['0', '0'],
  ['1234567', '1,234,567'],
  ['12,34567', '1,234,567'],
  ['1500.75', '1,500'],
  ['၂၅၀၀', '2,500'],
  ['5 000 kyat', '5,000'],
])('%j is shown as %j while it is typed', (typed, shown) => expect(groupDigits(typed)).toBe(shown));

test.each([
  ['2.5', '2.5'],
  ['2.', '2.'],
  ['2.50', '2.50'],
  ['0.05', '0.05'],
  ['.5', '0.5'],
  ['1234.5', '1,234.5'],
  ['2.3456', '2.345'],
  ['1.2.3', '1.23'],
  ['၂.၅', '2.5'],
  ['-2.5', '2.5'],
  ['1e3', '13'],
  ['litre', ''],
])('in a field with three decimals, typing %s key by key shows %s', (keys, shown) =>
  expect([...keys].reduce((text, key) => groupDigits(text + key, 3), '')).toBe(shown),
);

test.each([
  ['25', '1000', '10', '2500'],
  ['1', '1', '3', '0'],
  ['5', '1', '10', '1'],
  ['', '1000', '10', '0'],
  ['-5', '1000', '10', '0'],
  ['25', 'null', '10', undefined],
  ['25', '1000', '0', undefined],
])('%j points at a rate of %s kyat for %s points are %s kyat', (value, into, from, given) => {
  const amount = exchange(value, into, from);
  expect(amount === undefined ? undefined : writeAmount(amount)).toBe(given);
});
