import assert from 'node:assert/strict';

import { journey } from './journey';

journey(
  'a new customer registers, logs out, and comes back with a new password',
  { as: 'guest' },
  async ({ press, type, see, service }) => {
    const phone = '09770001122';
    const code = () => service.people.codeFor(phone)!;

    await press('Profile');
    await press('Register');
    await type('Name', 'Thida Win');
    await type('Phone', phone.slice(2));
    await type('Password', 'secret1');
    await type('Confirm password', 'secret1');
    await press('I agree to the terms and conditions');
    await press('Register');
    await type('Please enter the 6-digit code', '12');
    await press('Confirm');
    await see('Please enter the complete code');
    await type('Please enter the 6-digit code', code());
    await press('Confirm');
    await see('Welcome to Tovalin!');
    await press('OK');
    await see('Thida Win');

    await press('Log out');
    await press('Yes');
    await press('Profile');
    await press('Forgot password?');
    await type('Phone', phone);
    await press('Send code');
    await see('Change password');
    await type('Code', code());
    await type('New password', 'secret2');
    await press('Confirm');
    await press('OK');
    await press('Profile');
    await see('Thida Win');
    assert.equal(service.people.withPhone(phone)?.password, 'secret2');
  },
);

journey('who sends a long form sees the first field that is refused', { as: 'guest' }, async ({ press, see, page }) => {
  await press('Agent Portal');
  await press('Register');
  await see('Agent information');
  await press('Register');
  await page.waitForFunction(
    () => document.querySelector('[aria-label="Name (EN)"]')!.getBoundingClientRect().top > 48,
  );
  await see('Please check the phone number.');
});
