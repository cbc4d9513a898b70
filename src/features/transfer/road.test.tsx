import { openApp, press, see, seePage, type } from '../../../test/app';

test('money is sent', async () => {
  const { service, user } = await openApp({ as: ['customer', 'wallet'], page: ['DepositTransferPage'] });
  const friend = service.people.all[1]!;
  await type('To account', friend.phone);
  await press('Search');
  await see('Khin Mar Lar');
  await type('Amount (kyat)', '50000');
  await press('Continue');
  await seePage('TransferConfirmPage');
  await see('150');
  await press('Continue');
  await seePage('TransferOtpPage');
  await type('Please enter the 6-digit code', service.people.codeFor(user.phone)!);
  await press('Confirm');
  await see('50,000 kyat sent to Khin Mar Lar');
  await press('OK');
  await seePage('WalletDepositTransactionDetailPage', { afterTransfer: true });
  expect([user.deposit, friend.deposit]).toEqual([1_250_000 - 50_150, 480_000 + 50_000]);
});
