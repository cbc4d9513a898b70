import { act, fireEvent } from '@testing-library/react-native';
import { CameraView } from 'expo-camera';
import { AccessibilityInfo, Keyboard } from 'react-native';

import { pushPage } from '@/core/navigation/navigation';
import type { PageName } from '@/core/navigation/pages';
import { encipher } from '../../../service/cipher';
import type { Fund } from '../../../service/money';
import {
  goBack,
  held,
  holdBack,
  miss,
  openApp,
  openPages,
  passTime,
  press,
  restartApp,
  screen,
  see,
  seeBelow,
  seePage,
  type,
  waitFor,
} from '../../../test/app';

jest.mock('expo-camera', () => ({ CameraView: 'CameraView' }));
jest.mock('@/core/ui/photos', () => ({ mayUseCamera: async () => true }));

const open = async <Name extends PageName>(page: Name, parameters = {}, given?: Parameters<typeof openApp>[0]) => {
  const app = await openApp({ ...given, as: ['customer', 'wallet', 'agent'], page: [page, parameters] as never });
  return { ...app, friend: app.service.people.all[1]! };
};
type App = Awaited<ReturnType<typeof open>>;

/** Shows a code to the scanner: a text as it is, anything else enciphered. */
async function scan(code: unknown) {
  await press('Scan');
  const camera = await waitFor(() => screen.UNSAFE_getByType(CameraView));
  const data = typeof code === 'string' ? code : encipher(JSON.stringify(code));
  await act(async () => fireEvent(camera, 'barcodeScanned', { data }));
}
const codeOf = ({ name, phone }: App['friend'], isCustomer = 1) => ({
  qr_type: '1',
  is_customer: isCustomer,
  name,
  phone,
});

const amount = 'Amount (kyat)';
/** Goes from the filled form to the page for the code, and enters the right code. */
async function confirm({ service, user }: App) {
  await press('Continue');
  await seePage('TransferConfirmPage');
  await press('Continue');
  await type('Please enter the 6-digit code', await waitFor(() => service.people.codeFor(user.phone)!));
}
const names = () => openPages().map(({ name }) => name);

const money = 'WalletDepositTransactionDetailPage';
const borrowed = 'WalletBorrowTransactionDetailPage';
const points = 'PointTransactionDetailPage';
const agents = 'AgentDepositTransactionDetailPage';

test.each<[page: PageName, parameters: object, to: string, from: Fund, into: Fund, detail: string, figures: string[]]>([
  ['DepositTransferPage', {}, 'customer', 'deposit', 'deposit', money, ['2,000', '6']],
  ['DepositTransferPage', {}, 'agent', 'deposit', 'agentDeposit', money, ['2,000', '0']],
  ['DepositQrScanPage', {}, 'customer', 'deposit', 'deposit', money, ['2,000', '6']],
  ['DepositQrScanPage', {}, 'agent', 'deposit', 'agentDeposit', money, ['2,000', '0']],
  ['BorrowTransferPage', {}, 'customer', 'borrow', 'deposit', borrowed, ['2,000', '6']],
  ['BorrowTransferPage', {}, 'agent', 'borrow', 'agentDeposit', borrowed, ['2,000', '0']],
  ['BorrowQrScanPage', {}, 'customer', 'borrow', 'deposit', borrowed, ['2,000', '6']],
  ['BorrowQrScanPage', {}, 'agent', 'borrow', 'agentDeposit', borrowed, ['2,000', '0']],
  ['PointTransferPage', {}, 'customer', 'points', 'points', points, ['2,000']],
  ['PointTransferPage', {}, 'agent', 'points', 'agentDeposit', points, ['2,000', '20,000']],
  ['PointQrScanPage', {}, 'customer', 'points', 'points', points, ['2,000']],
  ['PointQrScanPage', {}, 'agent', 'points', 'agentDeposit', points, ['2,000', '20,000']],
  ['CashOutFormPage', { from: 'deposit' }, 'agent', 'deposit', 'agentDeposit', money, ['2,000', '10']],
  ['CashOutFormPage', { from: 'borrow' }, 'agent', 'borrow', 'agentDeposit', borrowed, ['2,000', '10']],
  ['AgentTransferMoneyPage', {}, 'customer', 'agentDeposit', 'deposit', agents, ['2,000', '2', '4']],
  ['AgentTransferMoneyPage', {}, 'agent', 'cashbook', 'agentDeposit', agents, ['2,000', '2', '0']],
  ['AgentScanPayPage', {}, 'customer', 'cashbook', 'deposit', agents, ['2,000', '2', '4']],
  ['AgentScanPayPage', {}, 'agent', 'agentDeposit', 'agentDeposit', agents, ['2,000', '2', '0']],
  ['AgentCashInToCustomerScreen', {}, 'customer', 'cashbook', 'deposit', agents, ['2,000', '2', '4']],
])('%s %j pays a %s', async (page, parameters, to, from, into, detail, figures) => {
  const app = await open(page, parameters);
  const { user, friend } = app;
  const [held, received] = [user[from], friend[into]];
  const byCode = page.includes('Scan');
  if (byCode) await scan(codeOf(friend, to === 'customer' ? 1 : 0));
  else if (to === 'agent' && page !== 'CashOutFormPage') await press('To agent');
  if (!byCode) await type(to === 'agent' ? 'To account (Agent)' : /^To account( \(Customer\))?$/, friend.phone);
  await type(from === 'points' ? /^Points/ : amount, '2000');
  if (from === 'cashbook') await press('From cashbook');
  await press('Continue');
  for (const figure of figures) await see(figure);
  await see(friend.city);
  await press('Continue');
  await type('Please enter the 6-digit code', await waitFor(() => app.service.people.codeFor(user.phone)!));
  await press('Confirm');
  await press('OK');
  await seePage(detail, { afterTransfer: true });
  // the pages below the form are still open, and none of the payment's own
  expect(names()).toEqual(['HomePage', ...(byCode ? [page] : []), detail]);
  const worth = from === 'points' && into !== 'points' ? 10 : 1;
  const fee = from === 'points' ? 0 : Number(figures[1]);
  // an agent's commission goes to the deposit
  const earned = from === 'agentDeposit' ? Number(figures[2]) : 0;
  expect([user[from], friend[into]]).toEqual([held - 2000 - fee + earned, received + 2000 * worth]);
});

test('after a failed request for a new code, the next one can follow at once', async () => {
  const app = await open('DepositQrScanPage');
  await scan(codeOf(app.friend));
  await type(amount, '500');
  await confirm(app);
  await passTime();
  app.service.answer('gift/transfer/otp-verification', { offline: true, times: 1 });
  await press(/^00:00/);
  await see(/^No Internet/);
  await press(/^00:00/);
  await see('OTP code is sent.');
  await miss(/^00:00/);
});

test('a payment with an unreadable success closes its pages like any other', async () => {
  const app = await open('DepositQrScanPage');
  await scan(codeOf(app.friend));
  await type(amount, '500');
  await confirm(app);
  app.service.answer('gift/transfer/store', { done: true, body: { result: 1, message: null, data: 'moved' } });
  await press('Confirm');
  await see('Successfully!');
  await goBack();
  await press('OK');
  await seePage('WalletHomePage');
  expect(names()).toEqual(['HomePage', 'WalletHomePage']);
  expect(app.friend.deposit).toBe(480_500);
});

test('if the sign-in ends during a payment, the payer returns to the filled form and confirms it again', async () => {
  const app = await open('DepositTransferPage');
  const { service, user, friend } = app;
  await type('To account', friend.phone);
  await type(amount, '500');
  await confirm(app);
  service.people.signOut(user, 'wallet');
  // the second press sends nothing
  for (const sent of [1, 1]) {
    await press('Confirm');
    await seePage('WalletLoginPage', { target: 'return' });
    expect(service.received('gift/transfer/store')).toHaveLength(sent);
    await goBack();
    await seePage('TransferOtpPage');
  }

  await press('Confirm');
  await type('Phone', user.phone);
  await type('Password', user.password);
  await press('Login');
  await seePage('DepositTransferPage');
  expect((await see(amount)).props.value).toBe('500');
  await confirm(app);
  await press('Confirm');
  await see(/^500 kyat sent/);
  expect(friend.deposit).toBe(480_500);
});

test('the 401 for a like of the customer opens no login above a payment of the agent', async () => {
  const app = await open('PostDetailPage', { postId: '1' });
  const { service, user, friend } = app;
  service.people.signOut(user, 'customer');
  const [like, store] = [holdBack(service, 'community-post/like/1'), holdBack(service, 'agent-portal/transfer/store')];
  await press('Like');
  await act(async () => void pushPage('AgentCashInToCustomerScreen'));
  await type('To account (Customer)', friend.phone);
  await type(amount, '500');
  await confirm(app);
  await press('Confirm');
  await like();
  await seePage('TransferOtpPage');
  await store();
  await press('OK');
  await seePage(agents);
});

test('the pages of a finished payment close, also if a notification opens another transaction at that moment', async () => {
  const app = await open('DepositTransferPage');
  await type('To account', app.friend.phone);
  await type(amount, '500');
  await confirm(app);
  await press('Confirm');
  const ok = await see('OK');
  await act(async () => {
    void pushPage(money, { id: '1' });
    fireEvent.press(ok);
  });
  await waitFor(() => expect(names()).toEqual(['HomePage', money, money]));
});

test('a balance that was requested before a payment is not shown after it', async () => {
  const app = await open('WalletHomePage');
  await press('Deposit transfer');
  await type('To account', app.friend.phone);
  await type(amount, '1000');
  const old = { result: 1, data: { name: app.user.name, wallet_balance: '1250000' } };
  // the confirmation page requests the profile, and the answer comes after the payment
  const answer = holdBack(app.service, 'gift/profile', old);
  await passTime();
  await confirm(app);
  await press('Confirm');
  await press('OK');
  await seePage(money);
  await press('OK');
  await answer();
  await see('1,248,997 kyat');
});

test('after a payment the old balance is hidden until the new one is loaded', async () => {
  const app = await open('WalletHomePage');
  await see('1,250,000 kyat');
  await press('Deposit transfer');
  await type('To account', app.friend.phone);
  await type(amount, '1000');
  await confirm(app);
  const online = app.service.answer('*/profile', { offline: true });
  await press('Confirm');
  await press('OK');
  await seePage(money);
  await press('OK');
  await seePage('WalletHomePage');
  await see("Your balance couldn't be read.");
  await miss('1,250,000 kyat');
  online();
  await press('Try again');
  await see('1,248,997 kyat');
  await miss("Your balance couldn't be read.");

  // the customer's own profile shows the same balance
  await act(async () => void pushPage('ProfilePage'));
  await see('1,248,997 kyat');
});

test('a new code and the new balance can be loaded though the clock of the phone was set back', async () => {
  const app = await open('DepositTransferPage');
  await type('To account', app.friend.phone);
  await type(amount, '1000');
  await confirm(app);
  const putBack = () => act(async () => jest.setSystemTime(Date.now() - 60 * 60 * 1000));
  await putBack();
  await passTime(50);
  await press(/^00:00/);
  await see('OTP code is sent.');
  await type('Please enter the 6-digit code', app.service.people.codeFor(app.user.phone)!);
  await press('Confirm');
  await press('OK');
  await seePage(money);
  await putBack();
  await press('OK');
  await see('1,248,997 kyat');
  await press('Deposit transactions');
  await see('1,248,997 kyat');
});

test('after a payment as an agent, the balance of the customer reloads on a profile that has opened meanwhile', async () => {
  const app = await open('AgentCashInToCustomerScreen');
  await type('To account (Customer)', app.friend.phone);
  await type(amount, '1000');
  await confirm(app);
  const answer = holdBack(app.service, 'agent-portal/transfer/store');
  await press('Confirm');
  await act(async () => void pushPage('ProfilePage'));
  await answer();
  await press('OK');
  await seePage('ProfilePage');
  await see('1,250,000 kyat');
});

test.each([
  ['a payment', {}, 'OK'],
  ['a payment during which the app was killed', { done: true, never: true }, 'Loading'],
])('the balance from before %s is not shown after a restart without internet', async (_, oddity, shown) => {
  const app = await open('ProfilePage');
  await see('1,250,000 kyat');
  await act(async () => void pushPage('DepositTransferPage'));
  await type('To account', app.friend.phone);
  await type(amount, '1000');
  await confirm(app);
  const online = app.service.answer('*/profile', { offline: true });
  app.service.answer('gift/transfer/store', { ...oddity, times: 1 });
  await press('Confirm');
  await see(shown);
  await restartApp();
  await act(async () => void pushPage('ProfilePage'));
  await see("Your balance couldn't be read.");
  await miss('1,250,000 kyat');
  online();
  await press('Try again');
  await see('1,248,997 kyat');
});

test('a balance that was loaded during a payment is not shown after a restart without internet', async () => {
  const app = await open('DepositTransferPage');
  await type('To account', app.friend.phone);
  await type(amount, '1000');
  await confirm(app);
  app.service.answer('gift/transfer/store', { never: true, times: 1 });
  await press('Confirm');
  await see('Loading');
  await passTime(5);
  const asked = app.service.received('customer/profile').length;
  await act(async () => void pushPage('ProfilePage'));
  await waitFor(() => expect(app.service.received('customer/profile').length).toBeGreaterThan(asked));
  await seeBelow('1,250,000 kyat');
  await passTime(5);
  app.service.answer('*/profile', { offline: true });
  await restartApp();
  await act(async () => void pushPage('ProfilePage'));
  await see("Your balance couldn't be read.");
  await miss('1,250,000 kyat');
});

test('after a payment that could not be sent, the balance is still shown after a restart without internet', async () => {
  const app = await open('ProfilePage');
  await see('1,250,000 kyat');
  await act(async () => void pushPage('DepositTransferPage'));
  await type('To account', app.friend.phone);
  await type(amount, '1000');
  await confirm(app);
  app.service.answer('*', { offline: true });
  await press('Confirm');
  await see(/^No Internet/);
  await restartApp();
  await act(async () => void pushPage('ProfilePage'));
  await see('1,250,000 kyat');
});

test('after a payment without an answer, the same payment asks first, from any form and after a restart', async () => {
  const app = await open('BorrowTransferPage');
  const { service, friend } = app;
  await type('To account', '09 250 098 765');
  await type(amount, '700');
  await confirm(app);
  service.answer('gift/borrow-transfer/store', { lost: true, times: 1 });
  await press('Confirm');
  await press('Take a look');
  await seePage('BorrowTransactionPage');

  await restartApp();
  await act(async () => void pushPage('BorrowQrScanPage'));
  await scan({ ...codeOf(friend), phone: '+95 9250098765' });
  await type(amount, '700');
  await confirm(app);
  await press('Confirm');
  await see(`700 kyat\n${friend.name}, 09250098765`);
  await press('Cancel');
  expect(service.received('gift/borrow-transfer/store')).toHaveLength(1);
  expect(friend.deposit).toBe(480_700);
});

test("a customer's cash-in code sets the amount for the agent until another number is entered", async () => {
  const app = await open('AgentCashInToCustomerScreen');
  const { service, user, friend } = app;
  const code = { ...codeOf(friend), qr_type: '2' };
  await scan({ ...code, amount: '-5000' });
  await see(friend.city);
  await press('Continue');
  await see('Please enter a valid amount');
  await type('To account (Customer)', user.phone);
  await miss('Please enter a valid amount');
  expect((await see(amount)).props).toMatchObject({ value: '' });
  await scan('https://tovalin.example');
  await see('Invalid QR Code');
  expect((await see('To account (Customer)')).props).toMatchObject({ value: user.phone });
  expect(service.received('POST agent-portal/*')).toEqual([]);

  await scan({ ...code, amount: '5000' });
  await see('5,000');
  expect(screen.queryByLabelText(amount)).toBeNull();
  await confirm(app);
  expect(service.last('agent-portal/transfer/confirm').fields).toMatchObject({
    to_account: friend.phone,
    amount: '5000',
    transfer_method: '1',
    qr_type: '2',
  });
  // the payment may have been made, so the same payment from the cashbook asks first, too
  service.answer('agent-portal/transfer/store', { lost: true, times: 1 });
  await press('Confirm');
  await press('Take a look');
  await seePage('DepositTransactionPage');
  await act(async () => void pushPage('AgentScanPayPage'));
  await scan({ ...code, amount: '5,000', remark: 'Rent' });
  await see('Rent');
  expect(screen.queryByLabelText('Remark')).toBeNull();
  await press('From cashbook');
  await confirm(app);
  await press('Confirm');
  await press('Take a look');
  await seePage('AgentCashbookPage');
  expect(friend.deposit).toBe(485_000);
});

test('the name of the receiver comes from the service, not from the code, and the payment need not wait for it', async () => {
  const { service, friend } = await open('DepositQrScanPage');
  const answer = holdBack(service, 'gift/to-account-customer');
  await scan({ ...codeOf(friend), name: 'Tovalin Fuel', phone: '+95 9 250 098 765' });
  await see(friend.phone);
  expect(screen.queryByText('Tovalin Fuel')).toBeNull();
  await type(amount, '500');
  await press('Continue');
  await seePage('TransferConfirmPage');
  await press('Cancel');
  await seePage('QrTransferPage');
  await answer();
  await see(friend.name);
});

test("screen readers say the receiver's name when it appears. The keyboard closes then, and when another tab shows", async () => {
  const { friend } = await open('DepositTransferPage');
  await type('To account', friend.phone);
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  await press('Search');
  await see(friend.name);
  expect(AccessibilityInfo.announceForAccessibilityWithOptions).toHaveBeenLastCalledWith(
    `${friend.name}\n${friend.city}`,
    expect.anything(),
  );
  expect(dismiss).toHaveBeenCalledTimes(1);
  await press('To agent');
  expect(dismiss).toHaveBeenCalledTimes(2);
});

test('a receiver is searched by the whole number when a busy phone hands over its last digit together with the press', async () => {
  const { friend } = await open('DepositTransferPage');
  await type('To account', friend.phone.slice(0, -1));
  const [field, search] = [await see('To account'), await see('Search')];
  await act(async () => {
    fireEvent.changeText(field, friend.phone);
    fireEvent.press(search);
  });
  await see(friend.name);
});

test('name, city and refusal disappear when the phone number changes', async () => {
  const { service, friend } = await open('DepositTransferPage');
  await press('Search');
  await see("Please enter the receiver's phone number");
  await type('To account', '09111');
  await miss("Please enter the receiver's phone number");
  await press('Search');
  await see('There is no account with this number.');

  const answer = holdBack(service, 'gift/to-account-customer');
  await type('To account', friend.phone);
  await press('Search');
  await type('To account', '+95 9-790 045 612');
  await press('Search');
  await see('Zaw Lin Htet');
  await answer();
  await miss(friend.name);
  await type('To account', '0979');
  await miss('Zaw Lin Htet');
});

test('an error of the search for a receiver does not disturb the confirmation page', async () => {
  const { service, friend } = await open('DepositTransferPage');
  const { until, release } = held();
  service.answer('gift/to-account-customer', { status: 500, until });
  await type('To account', friend.phone);
  await press('Search');
  await type(amount, '500');
  await press('Continue');
  await seePage('TransferConfirmPage');
  await release();
  await press('Cancel');
  await see('Search');
  expect(screen.queryByText(/^Internal Server Error/)).toBeNull();
});

test.each([
  ['a web address', 'https://tovalin.example', 'Invalid Data!', 'Invalid QR Code'],
  ['a code without a number', { qr_type: '1', is_customer: 1 }, 'Invalid Data!', 'Invalid QR Code'],
  ['a list', ['1'], 'Invalid Data!', 'Invalid QR Code'],
  [
    'a cash-in code',
    { qr_type: '2', is_customer: 1, phone: '09250098765' },
    'You cannot read cash-in qr code',
    'You cannot read cash-in qr code',
  ],
  [
    "an agent's code",
    { qr_type: '1', is_customer: 0, phone: '09250098765' },
    'You cannot transfer to agent account.',
    '',
  ],
])('%s is refused where a wallet code of a customer is expected', async (_, code, atField, onPage) => {
  const { service } = await open('DepositTransferPage');
  await scan(code);
  await see(atField);
  if (onPage) {
    await act(async () => void pushPage('DepositQrScanPage'));
    await scan(code);
    await see(onPage);
    await seePage('DepositQrScanPage');
  }
  expect(service.received('POST gift/*')).toEqual([]);
});

test('in a payment of points to an agent, the fields for points and kyat change together', async () => {
  await open('PointTransferPage');
  const valueOf = async (label: string | RegExp) => ((await see(label)).props as { value: string }).value;
  await press('To agent');
  await type('Points (1 point = 10 kyat)', '1200');
  expect(await valueOf(amount)).toBe('12,000');
  await type(amount, '25');
  expect(await valueOf(/^Points/)).toBe('3');
  await type(amount, '');
  await press('Continue');
  for (const message of ['Please enter the amount', 'Please enter at least one point']) await see(message);
});

test('points can be sent without an exchange rate', async () => {
  const profile = { name: 'Aung Min Thu', point_exchange_rate: { point: 1, mmk: '0' } };
  const { service, friend } = await open('PointTransferPage', undefined, {
    given: (before) => before.service.answer('gift/profile', { body: { result: 1, data: profile } }),
  });
  await press('To agent');
  await type('To account (Agent)', friend.phone);
  await type('Points', '3');
  await miss(amount);
  await press('Continue');
  await seePage('TransferConfirmPage');
  expect(service.last('gift/point-transfer/agent/confirm').fields).toMatchObject({ point: '3' });
});

test.each([
  ['', 'Please enter the amount'],
  ['0', 'Please enter a valid amount'],
  ['9223372036854775808', 'Please enter a valid amount'],
])('an amount of %j is not sent', async (typed, message) => {
  const { service } = await open('DepositTransferPage');
  await type(amount, typed);
  await press('Continue');
  await see(message);
  await see("Please enter the receiver's phone number");
  expect(service.received('gift/transfer/confirm')).toEqual([]);
});

test.each([
  ['another receiver', { to_account_name: 'Daw Mya', to_account: '+95 9 777 000 111' }, false],
  ['no receiver', { to_account_name: ' ', to_account: '-' }, false],
  ['the same number in another format', { to_account: '959250098765' }, true],
  ['a partly hidden number', { to_account_name: 'Daw Mya', to_account: '0925*****65' }, true],
])('whether a payment goes on after a check that names %s', async (_, told, goesOn) => {
  const { service, friend } = await open('DepositTransferPage');
  service.answer('gift/transfer/confirm', { body: { result: 1, data: { amount: '500', ...told } } });
  await type('To account', friend.phone);
  await type(amount, '500');
  await press('Continue');
  if (goesOn) await seePage('TransferConfirmPage');
  else await see('Something went wrong');
  expect(names().includes('TransferConfirmPage')).toBe(goesOn);
});

test('a huge amount is exact to the last digit, and the payment stops if the check returns another one', async () => {
  const { service, friend } = await open('DepositTransferPage');
  const huge = '9007199254740993';
  const checked = (text: string) => ({
    body: { result: 1, data: { to_account_name: 'Daw Mya', amount: text } },
    times: 1,
  });
  await type('To account', friend.phone);
  await type(amount, huge);
  service.answer('gift/transfer/confirm', checked('9007199254740992'));
  await press('Continue');
  await see('Something went wrong');
  service.answer('gift/transfer/confirm', checked(huge));
  await press('Continue');
  await see('Daw Mya');
  await see('9,007,199,254,740,993');
  expect(service.last('gift/transfer/confirm').fields.amount).toBe(huge);
});

test('a form that fails to load the profile of the payer can be loaded again', async () => {
  await open(
    'CashOutFormPage',
    { from: 'deposit' },
    {
      given: ({ service }) => service.answer('gift/profile', { status: 500, times: 1 }),
    },
  );
  await press('Try Again');
  await press('50,000 kyat');
  expect((await see(amount)).props.value).toBe('50,000');
});
