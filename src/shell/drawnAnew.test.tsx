import { cleanupAsync, render } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { navigator } from '@/core/navigation/navigation';
import { settings } from '@/core/settings';
import { openApp, openPages, passTime, seePage, waitFor } from '../../test/app';
import { Root } from './Root';

test('an app that Android draws anew begins at home, and opens the link that has started it no second time', async () => {
  // the phone goes on telling it
  jest.mocked(Linking.getInitialURL).mockResolvedValue(`tovalin://${settings.linkHost}?type=notification&id=5`);
  await openApp();
  await seePage('CustomerNotificationDetailPage');
  await cleanupAsync();
  render(<Root />);
  await waitFor(() => expect(navigator.isReady()).toBe(true));
  await passTime(1);
  expect(openPages().map(({ name }) => name)).toEqual(['HomePage']);
});
