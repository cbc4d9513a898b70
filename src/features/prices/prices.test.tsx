import { goBack, miss, openApp, press, screen, see, seePage, waitFor } from '../../../test/app';

test('the page opens with the prices of yesterday; several days can be collected and compared', async () => {
  jest.setSystemTime(new Date('2026-03-10T23:50:00'));
  const { service } = await openApp({ page: ['MarketPricePage'] });
  await see(/Octane 92/);
  await see('Yesterday');
  expect(service.last('market-price/search').query).toEqual({ date: '2026-03-09' });

  await press('Compare prices');
  await press('OK');
  await press('Add to compare');
  await see('Compare prices (1)');
  await press('Add to compare');

  // the page stays open past midnight
  jest.setSystemTime(new Date('2026-03-11T00:05:00'));
  await press('Today');
  await waitFor(() => expect(service.last('market-price/search').query).toEqual({ date: '2026-03-11' }));
  await press('Add to compare');
  await press('Compare prices (2)');
  await see('Price comparison');
  expect(service.last('market-price/compare').query).toEqual({ datelist: '2026-03-09,2026-03-11' });
  await see('2026-03-09');
  await goBack();
  await see('Compare prices (2)');
});

test('a page that was left open overnight shows the prices of the day that has ended since', async () => {
  jest.setSystemTime(new Date('2026-03-10T20:00:00'));
  await openApp({ page: ['MarketPricePage'] });
  await see('2026-03-09');
  await press('Price graph');
  await seePage('MarketPriceChartWebView');
  jest.setSystemTime(new Date('2026-03-11T08:00:00'));
  await goBack();
  await see('2026-03-10');
  await see('Yesterday');
});

test.each([[['2026-03-09', '2026-03-10', '2026-03-11']], [['Monday', 'Tuesday', 'Wednesday']]])(
  'in a comparison of three days, each price is beside its day: %j',
  async (days) => {
    const head = { particular: 'Particular', unit: 'Unit', ...Object.fromEntries(days.map((day) => [day, day])) };
    const body = [
      ['Diesel', 'liter', 2385, null, 2395],
      ['Gold', 'kyattha', '6,480,000', null, '6,490,000'],
    ];
    await openApp({
      page: ['PriceComparePage', { days }],
      given: ({ service }) => service.answer('market-price/compare', { body: { result: 1, data: { head, body } } }),
    });
    await see(/^Gold/);
    const texts = [...JSON.stringify(screen.toJSON()).matchAll(/"children":\["([^"]+)"/g)].map(([, text]) => text!);
    expect(texts.filter((text) => days.includes(text) || /^(-|[\d,]{4,})$/.test(text))).toEqual(
      [
        [days[0], '2385', days[1], '-', days[2], '2395'],
        [days[0], '6,480,000', days[1], '-', days[2], '6,490,000'],
      ].flat(),
    );
  },
);

test('if the service answers with another day, that day is shown and compared', async () => {
  await openApp({
    page: ['MarketPricePage'],
    given: ({ service }) => {
      service.answer('market-price/search', { body: { result: 1, data: { date: '2026-01-05', market_prices: [] } } });
    },
  });
  await see('2026-01-05');
  await see('No data');
  await miss('Yesterday');
  await press('Add to compare');
  await press('Compare prices (1)');
  await seePage('PriceComparePage', { days: ['2026-01-05'] });
});
