import AsyncStorage from '@react-native-async-storage/async-storage';

import { openApp, restartApp, see } from '../../test/app';

test('a store that cannot be read once leaves the language as it was chosen', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(AsyncStorage, 'multiGet').mockRejectedValueOnce(new Error('The store is locked'));
  await openApp({ language: 'zh' });
  await see('Market prices');
  await restartApp();
  await see('市场价格');
});
