import { Asset } from 'expo-media-library';
import { captureRef, releaseCapture } from 'react-native-view-shot';

import { decryptQrPayload } from '@/core/storage/cipher';
import { enter, goBack, openApp, press, screen, see, seePage, type, waitFor } from '../../../test/app';

jest.mock('expo-media-library', () => ({ Asset: { create: jest.fn() }, requestPermissionsAsync: jest.fn() }));
jest.mock('react-native-view-shot', () => ({ captureRef: jest.fn(), releaseCapture: jest.fn() }));
jest.mock('uqr', () => ({ encode: jest.fn(jest.requireActual<typeof import('uqr')>('uqr').encode) }));

/** Returns the content of the QR code on the screen. */
async function scan() {
  await see('Scan this QR code to pay me');
  const { encode } = jest.requireMock<{ encode: jest.Mock<unknown, [string]> }>('uqr');
  return JSON.parse(decryptQrPayload(encode.mock.lastCall![0]) ?? '') as unknown;
}

test.each<[what: string, as: 'wallet' | 'agent', isCustomer: number, capture: () => Promise<string>, said: string]>([
  ['can be saved as a picture', 'wallet', 1, async () => 'file:///code.png', 'Saved to gallery'],
  ['can be saved as a picture', 'agent', 0, async () => 'file:///code.png', 'Saved to gallery'],
  [
    'reports if it cannot be saved',
    'wallet',
    1,
    () => Promise.reject(new Error('No room')),
    'The picture could not be saved',
  ],
])('the QR code to receive money contains the phone number, and %s (%s)', async (_, as, isCustomer, capture, said) => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(captureRef).mockImplementation(capture);
  await openApp({ page: [as === 'agent' ? 'AgentReceiveQrPage' : 'GenerateQRPage'], as });
  expect(await scan()).toMatchObject({ qr_type: '1', is_customer: isCustomer, phone: '09420012345' });
  await press('Save to gallery');
  await see(said);
  const saved = said === 'Saved to gallery' ? [['file:///code.png']] : [];
  expect(jest.mocked(Asset.create).mock.calls).toEqual(saved);
  expect(jest.mocked(releaseCapture).mock.calls).toEqual(saved);
});

test('the QR code for a cash-in contains the customer and the amount; without a valid amount there is no code', async () => {
  const { service } = await openApp({ page: ['CashInMethodPage'], as: 'wallet' });
  await press('Agent');
  await see('Request amount');
  await press('Generate QR code');
  await see('Please enter the amount');
  // a second press on the chosen amount clears it
  for (const key of ['50,000 kyat', '50,000 kyat', 'Generate QR code']) await press(key);
  await see('Please enter a valid amount');

  await type('Other amount', '9007199254740993');
  await press('Generate QR code');
  await see('9,007,199,254,740,993 kyat');
  expect(Object.entries((await scan()) as object)).toEqual([
    ['is_customer', 1],
    ['name', 'Aung Min Thu'],
    ['phone', '09420012345'],
    ['amount', '9007199254740993'],
    ['qr_type', '2'],
  ]);
  await goBack();
  await waitFor(() => expect(screen.getByLabelText('Other amount').props.value).toBe(''));

  // the next person who signs in does not see this code
  await type('Other amount', '500');
  await press('Generate QR code');
  await see('500 kyat');
  await enter(service.people.all[1]!, 'wallet');
  await seePage('HomePage');
});
