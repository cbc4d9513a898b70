import { waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { settings } from '../settings';
import { logScreen, startReports } from './reports';

test('usage reports do not contain the link that has opened the app', async () => {
  settings.usageReportKey = 'test';
  jest.mocked(Linking.getInitialURL).mockResolvedValue('tovalin://app?type=d2d_order&id=D-1001');
  // a phone has no CompressionStream, so the reports stay readable
  Reflect.deleteProperty(global, 'CompressionStream');
  const sent: string[] = [];
  global.fetch = async (_, how) => {
    sent.push(String(how?.body));
    return new Response('{}');
  };
  startReports();
  // after 20 events the reports are sent
  for (let page = 0; page < 20; page += 1) logScreen('HomePage');
  await waitFor(() => expect(sent.join()).toContain('"Application Opened"'));
  expect(sent.join()).not.toContain('D-1001');
});
