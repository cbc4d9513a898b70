import AsyncStorage from '@react-native-async-storage/async-storage';

import { isSignedIn } from '@/core/session/session';
import { openApp, restartApp, see } from '../../test/app';

const lockStore = (times: number) => {
  const read = jest.spyOn(AsyncStorage, 'multiGet');
  for (let time = 0; time < times; time += 1) read.mockRejectedValueOnce(new Error('The store is locked'));
};

test('a storage that is locked for a moment signs nobody out', async () => {
  lockStore(1);
  await openApp({ language: 'zh' });
  await see('市场价格');
  expect(isSignedIn()).toBe(true);
});

test('after a start with an unreadable storage, language and sign-in are back at the next start', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  lockStore(2);
  await openApp({ language: 'zh' });
  await see('Market prices');
  await restartApp();
  await see('市场价格');
  expect(isSignedIn()).toBe(true);
});
