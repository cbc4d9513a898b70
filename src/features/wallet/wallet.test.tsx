import { act, fireEvent } from '@testing-library/react-native';

import { pushPage } from '@/core/navigation/navigation';
import { isSignedIn } from '@/core/session/session';
import { readSecurePref } from '@/core/storage/preferences';
import {
  enter,
  goBack,
  holdBack,
  logIn,
  miss,
  openApp,
  openPages,
  press,
  screen,
  see,
  seePage,
} from '../../../test/app';

const openWallet = (options: Parameters<typeof openApp<'WalletHomePage'>>[0] = {}) =>
  openApp({ page: ['WalletHomePage'], as: ['customer', 'wallet'], ...options });
const refuse = (target: string, message = 'Not yet.') => ({ body: { result: 0, message, target } });

describe("the wallet's home", () => {
  test('greets a guest, asks for a login at each entry, and sends no requests', async () => {
    const { service } = await openWallet({ as: 'guest' });
    await see('Welcome!');
    for (const entry of ['Log in or register', 'Receive', 'Deposit transfer', 'Notifications', 'Borrow']) {
      await press(entry);
      await press('Cancel');
      await miss('Please log in or register first');
    }
    expect(screen.queryByText('Log out')).toBeNull();
    expect(service.received('gift/*')).toEqual([]);
    await press('Borrow');
    await press('Login');
    await seePage('CustomerLoginPage', { target: 'gift_borrow' });
    await goBack();
    await press('Cash in');
    await press('Login');
    await seePage('WalletLoginPage', { target: 'gift' });
  });

  test('tells a customer who is signed in which login is missing', async () => {
    await openWallet({ as: 'customer' });
    await press('Deposit transfer');
    await see('You need to log in to your wallet');
    await press('Login');
    await seePage('WalletLoginPage');
  });

  test('lets only its owner borrow, and asks for that login if another customer is signed in', async () => {
    const { service, user } = await openWallet();
    await press('Borrow');
    await seePage('GiftBorrowOverviewPage');
    await goBack();
    const other = service.people.all[1]!;
    await enter(other);
    await act(async () => void pushPage('WalletHomePage'));
    await press('Borrow');
    // a second login as the other customer does not help
    for (const person of [other, user]) {
      await see(`Please log in as the owner of this wallet\n${user.phone}`);
      await press('Login');
      await logIn(person);
    }
    // signing in as another person closes all pages
    await seePage('HomePage');
    await act(async () => void pushPage('WalletHomePage'));
    await press('Borrow');
    await seePage('GiftBorrowOverviewPage');
  });

  test('lets customers borrow who have no wallet', async () => {
    await openWallet({ as: 'customer' });
    await press('Borrow');
    await seePage('GiftBorrowOverviewPage');
  });

  test('shows the new balances after another page was open', async () => {
    const { user } = await openWallet();
    await see('1,250,000 kyat');
    await see('4,820 points');
    await press('Deposit transactions');
    await seePage('GiftTransactionPage');
    user.deposit += 50_000;
    user.points = 1;
    await goBack();
    await see('1,300,000 kyat');
    await see('1 point');
  });

  test('opens no page if the service refuses the profile, and says why', async () => {
    const { service } = await openWallet();
    await see('1,250,000 kyat');
    for (const [oddity, said] of [
      [{ offline: true }, /^No Internet/],
      [refuse('send-request', 'Ask for a wallet first.'), 'Ask for a wallet first.'],
    ] as const) {
      service.answer('gift/profile', { ...oddity, times: 1 });
      await press('Receive');
      await see(said);
    }
    expect(openPages().at(-1)?.name).toBe('WalletHomePage');
    await see('1,250,000 kyat');

    service.answer('gift/profile', { ...refuse('gift_login', 'Somebody else has logged in.'), times: 1 });
    await press('Receive');
    await see('Somebody else has logged in.');
    await press('Login');
    await seePage('WalletLoginPage');
    expect(isSignedIn('wallet')).toBe(false);
  });

  test.each([
    ['profile', 'Profile', 'ProfilePage'],
    ['send-request', 'Send Request', 'ContactRequestForm'],
  ])(
    'an owner whose profile is refused reads why, and has a button to what is needed: %s',
    async (target, step, page) => {
      const { service } = await openWallet({
        given: (before) => before.service.answer('gift/profile', refuse(target, 'Your papers are missing.')),
      });
      await see('Your papers are missing.');
      await see('Log out');
      // the menu below has a button of the same name
      await act(async () => void fireEvent.press(screen.getAllByText(step)[0]!));
      await seePage(page);
      await goBack();
      service.answer('gift/profile', {});
      await press('Try again');
      await see('1,250,000 kyat');
    },
  );

  test('a sign-in that has ended before the profile was loaded opens the login, and back shows the page for guests', async () => {
    await openWallet({ given: ({ service }) => service.answer('gift/profile', { status: 401 }) });
    await seePage('WalletLoginPage', { target: 'return' });
    await goBack();
    await see('Welcome!');
    expect([readSecurePref('gift_token'), readSecurePref('customer_access_token')]).toEqual([undefined, undefined]);
  });

  test('asks for a missing city and then shows the wallet, also below a page that has opened meanwhile', async () => {
    const { service } = await openWallet({
      given: ({ user }) => {
        user.city = '';
      },
    });
    await press('Add city');
    await see('Please select your city');
    expect(service.received('gift/add-your-city')).toEqual([]);
    await press('City: Select your city');
    await press('Mandalay');
    const answer = holdBack(service, 'gift/add-your-city');
    await press('Add city');
    await act(async () => void pushPage('AboutUsPage'));
    await answer();
    await seePage('AboutUsPage');
    await goBack();
    await see('1,250,000 kyat');
    expect(service.last('gift/add-your-city').fields).toEqual({ city_id: '2' });
    expect(openPages().map(({ name }) => name)).toEqual(['HomePage', 'WalletHomePage']);
  });
});

test.each(['WalletHomePage', 'WalletProfilePage'] as const)(
  '%s: a log-out ends the sign-ins as wallet holder and customer, but not as agent',
  async (page) => {
    const { service } = await openWallet({ as: ['customer', 'wallet', 'agent'] });
    const [wallet, customer] = [readSecurePref('customer_access_token'), readSecurePref('token')];
    if (page === 'WalletProfilePage') {
      await press('Profile');
      await see('12/SAKHANA(N)045612');
    }
    const logOut = async () => {
      await press('Log out');
      await see('Are you sure you want to log out? You will still be logged in as an agent.');
      await press('Yes');
    };
    service.answer('logout', { ...refuse(''), times: 1 });
    await logOut();
    await miss(/^Are you sure you want to log out/);
    expect(isSignedIn('wallet')).toBe(true);

    await logOut();
    await see('Welcome!');
    expect((['customer', 'wallet', 'agent'] as const).map(isSignedIn)).toEqual([false, false, true]);
    expect([readSecurePref('gift_token'), readSecurePref('customer_access_token')]).toEqual([undefined, undefined]);
    const told = service.received('logout').map(({ headers }) => headers.authorization);
    expect(told).toEqual([wallet, wallet, customer]);
    await act(async () => void pushPage('ProfilePage'));
    await see('Tovalin login');
  },
);

test('a log-out from the wallet that is not answered is told to the service once more', async () => {
  const { service } = await openWallet({ as: ['customer', 'wallet'] });
  const [wallet, customer] = [readSecurePref('customer_access_token'), readSecurePref('token')];
  service.answer('logout', { lost: true, times: 1 });
  await press('Log out');
  await press('Yes');
  await see('Welcome!');
  expect(service.received('logout').map(({ headers }) => headers.authorization)).toEqual([wallet, wallet, customer]);
});
