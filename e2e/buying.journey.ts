import assert from 'node:assert/strict';

import { journey } from './journey';

journey(
  'a guest finds a price, logs in, and comes back to the shop to buy',
  { as: 'guest' },
  async ({ press, type, see, miss, service, user, enterCode }) => {
    await press('Petrol station retail');
    await press('Filter');
    await press('City: Please select');
    await see('Lashio');
    await press('Bago');
    await press('Search');
    await miss('Baho Road Station');
    await see('2,450');

    await press('Please log in to buy fuel');
    await press('Login');
    await type('Phone', user.phone.slice(2));
    await type('Password', user.password);
    await press('Login');
    await enterCode(user.phone);
    await press('Confirm');
    await press('OK');

    await see('Oakthar Station');
    await press('Octane 92');
    await press('Continue to buy (Cash price)');
    await see('Order form');
    assert.deepEqual(service.last('retail-sale-order/check-tobuy').query, {
      shop_id: '4',
      price_id: '43',
      pay_type: '1',
    });
  },
);
