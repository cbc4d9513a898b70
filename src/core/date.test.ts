import { readDate, writeDate, writeDuration } from './date';

test.each([
  ['2024-02-29', '2024-02-29'],
  ['1990-1-5 00:00:00', '1990-01-05'],
  ['2023-02-29', undefined],
  ['', undefined],
  ['null', undefined],
  ['1990-01-123', undefined],
])('%j is read as the day %s', (text, day) => {
  const date = readDate(text);
  expect(date && writeDate(date)).toBe(day);
});

test.each([
  [0, '00:00'],
  [83.9, '01:23'],
  [4499, '1:14:59'],
])('%s seconds are written as %s', (seconds, written) => expect(writeDuration(seconds)).toBe(written));
