import AsyncStorage from '@react-native-async-storage/async-storage';

import { isSignedIn } from '@/core/session/session';
import { openApp, restartApp, see } from '../../test/app';

const lockStore = (times: number) => {
  const read = jest.spyOn(AsyncStorage, 'multiGet');
  for (let time = 0; time < times; time += 1) read.mockRejectedValueOnce(new Error('The store is locked'));
};

test('a store that is busy for a moment signs nobody out', async () => {
  lockStore(1);
  await openApp({ language: 'zh' });
  await see('市场价格');
  expect(isSignedIn()).toBe(true);
});

test('a store that cannot be read at one start leaves the language and the sign-in as they were', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  lockStore(2);
  await openApp({ language: 'zh' });
  await see('Market prices');
  await restartApp();
  await see('市场价格');
  expect(isSignedIn()).toBe(true);
});
