import { act } from '@testing-library/react-native';

import { goBack, openApp, passTime, press, see } from '../../../test/app';
import { pushPage } from '../navigation/navigation';

const openProfile = () => act(async () => void pushPage('ProfilePage'));

test('a page that comes back into view shows what has changed meanwhile', async () => {
  const { user } = await openApp({ page: ['ProfilePage'] });
  await see('1,250,000 kyat');
  await act(async () => void pushPage('GeneralInfoLibraryPage'));
  await see('Laws');
  user.deposit = 900_000;
  await goBack();
  await see('900,000 kyat');
});

test('what cannot be brought up to date stays, and the user hears of it', async () => {
  const { service, user } = await openApp();
  await see('3');
  service.answer('customer/profile', { status: 500 });
  await passTime();
  await openProfile();
  await see(/^Internal Server Error/);
  await see(user.phone);
});

test('a refusal is told once: in the place of what was asked for', async () => {
  const { service, user } = await openApp({
    given: ({ service: before }) =>
      before.answer('customer/profile', { body: { result: 0, message: 'Not approved yet.', target: '' } }),
    page: ['ProfilePage'],
  });
  await see('Not approved yet.');
  service.answer('customer/profile', {});
  await press('Try Again');
  await see(user.phone);
});
