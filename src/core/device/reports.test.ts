import { waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { settings } from '../settings';
import { logScreen, startReports } from './reports';

test('usage reports keep the link that opened the app to themselves', async () => {
  settings.usageReportKey = 'test';
  jest.mocked(Linking.getInitialURL).mockResolvedValue('tovalin://app?type=d2d_order&id=D-1001');
  // a phone cannot compress them
  Reflect.deleteProperty(global, 'CompressionStream');
  const sent: string[] = [];
  global.fetch = async (_, how) => {
    sent.push(String(how?.body));
    return new Response('{}');
  };
  startReports();
  // so many are sent at once
  for (let page = 0; page < 20; page += 1) logScreen('HomePage');
  await waitFor(() => expect(sent.join()).toContain('"Application Opened"'));
  expect(sent.join()).not.toContain('D-1001');
});
