import { AccessibilityInfo } from 'react-native';

import { holdBack, openApp, press, screen, see, type } from '../../../../test/app';

const call = 'microfinance/borrowing/calculator';
const fields = { amount: 'Loan amount (kyat)', rate: 'Interest rate (%)', period: 'Loan period' };

async function calculate(loan: Partial<Record<keyof typeof fields, string>>, unit?: 'Year' | 'Month' | 'Day') {
  for (const [field, text] of Object.entries(loan)) await type(fields[field as keyof typeof fields], text);
  if (unit) await press(unit);
  await press('Calculate');
}

/** The visible rows, read from their labels for screen readers: number, capital, interest and payment. */
const rows = () =>
  screen.queryAllByLabelText(/no\.: /).map(({ props }) =>
    String(props.accessibilityLabel)
      .split(', ')
      .map((cell) => cell.split(': ')[1]!),
  );
const amounts = (column: number) => rows().map((row) => Number(row[column]!.replaceAll(',', '')));
const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

test('opened with an amount and a number of days, the page calculates at once, and every schedule adds up to the totals', async () => {
  const { service } = await openApp({ page: ['BorrowCalculatorPage', { amount: '1,000,001', period: '365' }] });
  await see('Daily payment (kyat)');
  expect(AccessibilityInfo.announceForAccessibilityWithOptions).toHaveBeenLastCalledWith(
    'Daily payment (kyat) 3,018',
    expect.anything(),
  );
  expect(service.last(call).query).toEqual({
    borrowamount: '1000001',
    interestrate: '10',
    borrowperiod: '365',
    selectedType: '3',
  });
  await see('(365) days: Total interest (kyat)');
  await see('101,389');
  await see('1,101,390');

  await see('Date no.: 1, Loan amount (kyat): 2,740, Interest (kyat): 278, Payment (kyat): 3,018');
  for (const [unit, count] of [
    ['years', 2],
    ['months', 13],
    ['days', 365],
  ] as const) {
    await press(unit);
    await see(`(${count}) ${unit}: Your repayments`);
    if (count > 10) {
      await press(/^Rows per page/);
      await press('50');
    }
    const totals = [amounts(1), amounts(2), amounts(3)].map(sum);
    for (let shown = 50; shown < count; shown += 50) {
      await press('Next page');
      [1, 2, 3].forEach((column, index) => (totals[index]! += sum(amounts(column))));
    }
    expect(totals).toEqual([1_000_001, 101_389, 1_101_390]);
  }
  // one response contains all schedules
  expect(service.received(call)).toHaveLength(1);
});

test('the result names the period for which it was calculated, not the one that the user has typed since', async () => {
  const { service } = await openApp({ page: ['BorrowCalculatorPage'] });
  await calculate({ amount: '600000', period: '12' }, 'Month');
  await see('(12) months: Total interest (kyat)');
  await see('60,000');
  await type(fields.period, '24');
  await press('Day');
  const release = holdBack(service, call);
  await press('Calculate');
  // the user changes the period while the request is running
  await type(fields.period, '7');
  await see('(12) months: Total interest (kyat)');
  await see('Monthly payment (kyat)');
  await release();
  await see('(24) days: Total interest (kyat)');
  await calculate({ period: '11' }, 'Year');
  await see('We lend for ten years at most.');
  await see('(24) days: Total interest (kyat)');
  service.answer(call, { offline: true, times: 1 });
  await press('Calculate');
  await see(/No Internet/);
});

test('the table has pages, and still shows the same rows when the pages get longer', async () => {
  await openApp({ page: ['BorrowCalculatorPage', { amount: '100000', period: '45' }] });
  await see('1–10 / 45');
  for (let page = 1; page < 4; page += 1) await press('Next page');
  await see('31–40 / 45');
  await press(/^Rows per page/);
  await press('20');
  await see('21–40 / 45');
  await press('Next page');
  expect(rows().map(([number]) => number)).toEqual(['41', '42', '43', '44', '45']);
  expect(screen.getByLabelText('Next page')).toBeDisabled();
});

test.each([
  [{ amount: '', rate: '' }, 'Enter the amount'],
  [{ amount: '0', rate: '' }, 'Enter the interest rate'],
  [{ amount: '0', period: '' }, 'Enter the period'],
  [{ amount: '0', rate: '0', period: '0' }, 'The amount cannot be 0'],
  [{ amount: '5', rate: '0', period: '0' }, 'The interest rate cannot be 0'],
  [{ amount: '5', period: '00' }, 'The period cannot be 0'],
])('%j: %s', async (loan, message) => {
  const { service } = await openApp({ page: ['BorrowCalculatorPage', { amount: 'some', period: '3' }] });
  await calculate(loan);
  await see(message);
  expect(screen.getAllByRole('alert')).toHaveLength(1);
  expect(service.received(call)).toEqual([]);
});
