import assert from 'node:assert/strict';

import { placedOrders } from '../service/features/fuel/orders';
import { journey } from './journey';

journey(
  'a customer buys fuel, from the price list to the confirmed order, and finds it in the list',
  {},
  async ({ page, press, type, see, goBack, service, user }) => {
    const deposit = user.deposit;
    await press('Petrol station retail');
    await page.getByText('Choose & buy').first().click();
    await press('Diesel');
    await press('Continue to buy (Cash price)');
    await see('Order form');
    // key by key: the field is rewritten after each key, also after the point
    await page.getByLabel('Diesel: Amount (liters)').pressSequentially('12.5');
    const kyat = await page.getByLabel('Diesel: Amount (kyat)').inputValue();
    await press('Payment method: Please select');
    await press('Deposit');
    await type('Pay from deposit', kyat);
    await press('I agree to the terms and conditions');
    const site = Promise.withResolvers<void>();
    service.answer('GET webview/retail/order/*', { until: site.promise, times: 1 });
    await press('Buy');
    await see('Please wait...');
    // the web page of the site finishes the order
    site.resolve();
    await see('Your order has been placed');
    await press('OK');

    const [order] = placedOrders(service.people);
    assert.equal(order?.lines[0]?.liters, 12.5);
    assert.equal(order?.total, Number(kyat.replaceAll(',', '')));
    assert.equal(user.deposit, deposit - order!.total);

    await see(order!.number);
    await goBack();
    await press('Profile');
    await press('My orders');
    await press(`#${order!.number}`);
    await see('Order information');
  },
);

journey(
  'a double tap does not accept a price that has just changed',
  {},
  async ({ page, press, type, see, service }) => {
    await press('Petrol station retail');
    await page.getByText('Choose & buy').first().click();
    await press('Diesel');
    await press('Continue to buy (Cash price)');
    await type('Diesel: Amount (liters)', '10');
    service.answer('GET */check-tobuy', {
      body: { result: 1, data: { items: [{ price_id: 11, product: 'Diesel', sale_price: 3600 }] } },
    });
    await press('Seller information');
    await see('Shop details');
    await page.goBack();
    await see('Sale price: 2,375 → 3,600 kyat/liter');
    await page.getByText('Buy', { exact: true }).dblclick();
    await see('The price has changed. Press again to accept it.');
    assert.deepEqual(service.received('*/store'), []);
    await press('Buy');
    await see('Please choose a payment method.');
  },
);
