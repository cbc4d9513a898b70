import { act, fireEvent } from '@testing-library/react-native';
import { CameraView } from 'expo-camera';

import { encipher } from '../../../service/cipher';
import { openApp, press, screen, seePage, type, waitFor } from '../../../test/app';

jest.mock('expo-camera', () => ({ CameraView: 'CameraView' }));
jest.mock('@/core/device/photos', () => ({ mayUseCamera: async () => true }));

async function scan(code: unknown) {
  await press('Scan');
  const camera = await waitFor(() => screen.UNSAFE_getByType(CameraView));
  const data = typeof code === 'string' ? code : encipher(JSON.stringify(code));
  await act(async () => fireEvent(camera, 'barcodeScanned', { data }));
}

test.each([
  ['DepositTransferPage', {}, 'To customer', 'deposit', 'deposit', 'WalletDepositTransactionDetailPage'],
  ['DepositTransferPage', {}, 'To agent', 'deposit', 'agentDeposit', 'WalletDepositTransactionDetailPage'],
  ['BorrowTransferPage', {}, 'To customer', 'borrow', 'deposit', 'WalletBorrowTransactionDetailPage'],
  ['BorrowTransferPage', {}, 'To agent', 'borrow', 'agentDeposit', 'WalletBorrowTransactionDetailPage'],
  ['PointTransferPage', {}, 'To customer', 'points', 'points', 'PointTransactionDetailPage'],
  ['PointTransferPage', {}, 'To agent', 'points', 'agentDeposit', 'PointTransactionDetailPage'],
] as const)('%s %s %s', async (page, parameters, tab, from, to, detail) => {
  const { service, user } = await openApp({ as: ['customer', 'wallet'], page: [page, parameters] });
  const friend = service.people.all[1]!;
  const before = { ...user };
  await press(tab);
  await type(tab === 'To agent' ? 'To account (Agent)' : 'To account', friend.phone);
  await type(from === 'points' ? /^Points/ : 'Amount (kyat)', '500');
  await press('Continue');
  await seePage('TransferConfirmPage');
  await press('Continue');
  await seePage('TransferOtpPage');
  await type('Please enter the 6-digit code', service.people.codeFor(user.phone)!);
  await press('Confirm');
  await press('OK');
  await seePage(detail, { afterTransfer: true });
  expect([user[from], friend[to]]).toEqual([before[from] - 500, 500]);
  void scan;
});
