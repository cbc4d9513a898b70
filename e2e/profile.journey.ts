import assert from 'node:assert/strict';

import { journey } from './journey';

journey(
  'a customer changes photo, nickname, language and password, and writes to the business',
  {},
  async ({ page, press, type, see, goBack, service, user }) => {
    await press('Profile');
    await press('Menu');
    await press('Edit profile');
    await type('Nickname', 'Ko Aung');
    await press('Profile photo: Select photo');
    const [chooser] = await Promise.all([
      page.waitForEvent('filechooser'),
      page.getByText('Select photo', { exact: true }).last().click(),
    ]);
    await chooser.setFiles('assets/images/tovalin_logo.png');
    await press('Update profile');
    await see('User details');
    await page.waitForFunction(() =>
      [...document.images].some(({ src, naturalWidth }) => src.includes('/uploads/') && naturalWidth > 0),
    );
    assert.equal(user.profile?.nickname, 'Ko Aung');
    await goBack();

    await press('Settings');
    await press('Suggestions');
    await press('Suggestion type: Please select');
    await press('Delivery');
    await type('Subject', 'Sundays');
    await type('Message', 'Please deliver on Sundays, too.');
    await press('Send');
    await see('Your message has been sent.');
    await press('OK');
    assert.equal(service.last('contact-message/store').fields.message, 'Please deliver on Sundays, too.');

    await press('Customer service');
    await see('09970001004');
    await goBack();
    await press('Language');
    await press('မြန်မာ(unicode)');
    await see('ဘာသာစကား');
    await goBack();
    await see('Tovalin ဆက်တင်များ');
    await press('ဘာသာစကား');
    await press('English');
    await goBack();
    await goBack();

    await press('Profile');
    await press('Menu');
    await press('Change password');
    await type('Old password', 'mingalar');
    await type('New password', 'kyaukse');
    await type('Confirm new password', 'kyaukse');
    await page.getByRole('button', { name: 'Change password' }).last().click();
    await see('Your password has been changed');
    await press('OK');
    await see('Tovalin login');
    assert.equal(user.password, 'kyaukse');
  },
);
