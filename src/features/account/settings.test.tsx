import { fireEvent } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { readSecurePref, readThemePref } from '@/core/storage/preferences';
import { miss, openApp, press, screen, see, seePage } from '../../../test/app';

test('language and theme change at once and are kept', async () => {
  await openApp({ page: ['TovalinSettingsPage'] });
  await press('App theme');
  await press('Dark');
  expect(readThemePref()).toBe('dark');
  expect(await see('App theme')).toHaveStyle({ color: '#ffffff' });
  await press('Language');
  await press('မြန်မာ(unicode)');
  await see('ဘာသာစကား');
  expect(readSecurePref('langauge')).toBe('uni');
});

test.each([
  ['market://details?id=tovalin', true],
  // only links to the web and to the stores are opened
  ['javascript:alert(1)', false],
])('the app says so if the update at %s cannot be opened', async (app_latest_link, tried) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No store'));
  const latest = { up_to_date: 0, operating_system: 'android', app_current_version: '2.1.2', app_latest_link };
  await openApp({
    page: ['KelmSettingsPage'],
    given: ({ service }) => {
      service.answer('check-for-update', { body: { result: 1, message: 'success', data: latest } });
    },
  });
  await see('Tovalin is out of date');
  // the dialog of the home page has the same button, and appears later
  const [update] = screen.getAllByRole('button', { name: 'Update' });
  fireEvent.press(update!);
  await see(`Could not launch ${app_latest_link}`);
  expect(openURL.mock.calls).toEqual(tried ? [[app_latest_link]] : []);
});

test('the page shows why the profile was refused', async () => {
  await openApp({
    page: ['KelmSettingsPage'],
    given: ({ service }) => {
      service.answer('customer/profile', {
        body: { result: 0, message: 'Please add your address.', target: 'profile' },
      });
    },
  });
  await see('Please add your address.');
});

test('without an answer the latest version is unknown, though one for an older build is stored', async () => {
  const data = { up_to_date: 0, app_current_version: '2.1.1' };
  await openApp({
    page: ['KelmSettingsPage'],
    stored: { version: JSON.stringify({ data, build: '2.1.1 211' }) },
    given: ({ service }) => {
      service.answer('check-for-update', { status: 500 });
    },
  });
  await see('2.-.-');
  await miss('Tovalin is out of date');
});

test.each([
  ['guest', undefined],
  ['customer', '2'],
] as const)('the terms open for the type of the user: %s', async (as, termsType) => {
  await openApp({ page: ['KelmSettingsPage'], as });
  await see('Terms and conditions');
  await press('Terms and conditions');
  await seePage('TermsWebPage', { termsType });
});

test('a guest is asked to log in, and has no button to log out', async () => {
  await openApp({ page: ['TovalinSettingsPage'], as: 'guest' });
  await miss('Log out');
  await press('Profile');
  await see('Please log in or register first');
});
