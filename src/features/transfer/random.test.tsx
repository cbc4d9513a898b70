/**
 * A user who pays at random, and a service that answers at random. Whatever happens, the books must be right.
 * RUNS=500 npx jest transfer/random makes 500 new payments. With SEED=7 added, they are the same in each run.
 */
import { act, fireEvent } from '@testing-library/react-native';
import { CameraView } from 'expo-camera';

import { senderToken } from '@/core/api/http';
import { goHome, pushPage } from '@/core/navigation/navigation';
import type { PageName } from '@/core/navigation/pages';
import { isSignedIn, signIn } from '@/core/session/session';
import { readSecurePref } from '@/core/storage/preferences';
import { encipher } from '../../../service/cipher';
import { balanceOf, historyOf, type Fund, type Outside } from '../../../service/money';
import type { Person } from '../../../service/people';
import { goBack, openApp, openPages, passTime, restartApp, screen, waitFor } from '../../../test/app';
import type { Transfer } from './transfers';

jest.mock('expo-camera', () => ({ CameraView: 'CameraView' }));
jest.mock('@/core/device/reports', () => ({
  ...jest.requireActual('@/core/device/reports'),
  reportError: () => undefined,
}));
jest.mock('@/core/ui/photos', () => ({ mayUseCamera: async () => true }));

/** Random choices; the same seed always gives the same ones. */
function chance(seed: number) {
  let state = seed;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  return {
    of: <One,>(several: readonly One[]) => several[Math.floor(next() * several.length)]!,
    is: (part: number) => next() < part,
  };
}

type Entrance = {
  page: PageName;
  parameters?: object;
  /** Who pays: a wallet's holder by default. */
  as?: Transfer['sender'];
  to: 'customer' | 'agent';
  byCode?: true;
  from: Fund;
};
const entrances: Entrance[] = [
  ...(['customer', 'agent'] as const).flatMap((to): Entrance[] => [
    { page: 'DepositTransferPage', to, from: 'deposit' },
    { page: 'BorrowTransferPage', to, from: 'borrow' },
    { page: 'PointTransferPage', to, from: 'points' },
    { page: 'DepositQrScanPage', to, from: 'deposit', byCode: true },
    { page: 'BorrowQrScanPage', to, from: 'borrow', byCode: true },
    { page: 'PointQrScanPage', to, from: 'points', byCode: true },
  ]),
  { page: 'CashOutFormPage', parameters: { from: 'deposit' }, to: 'agent', from: 'deposit' },
  { page: 'CashOutFormPage', parameters: { from: 'borrow' }, to: 'agent', from: 'borrow' },
  ...(['agentDeposit', 'cashbook'] as const).flatMap((from): Entrance[] => [
    { page: 'AgentTransferMoneyPage', as: 'agent', to: 'customer', from },
    { page: 'AgentTransferMoneyPage', as: 'agent', to: 'agent', from },
    { page: 'AgentScanPayPage', as: 'agent', to: 'customer', from, byCode: true },
    { page: 'AgentScanPayPage', as: 'agent', to: 'agent', from, byCode: true },
    { page: 'AgentCashInToCustomerScreen', as: 'agent', to: 'customer', from },
  ]),
];
const logins = { wallet: 'WalletLoginPage', agent: 'AgentLoginPage' };
const roots = { wallet: 'gift', agent: 'agent-portal' };

const funds: Fund[] = ['deposit', 'borrow', 'points', 'agentDeposit', 'cashbook', 'shopCashbook'];
const outside: Outside[] = ['cash desk', 'shop', 'supplier', 'lender', 'fees'];

/** What can go wrong with a call that moves no money. */
const mishaps = [
  { lost: true },
  { offline: true },
  { twice: true },
  { status: 500 },
  { status: 401 },
  { body: { result: 2 } },
  { body: { result: 1 } },
  { body: 'gibberish' },
  { body: { result: 0, message: 'Not now' } },
  { body: { result: 1, data: { to_account: '09790045612', amount: '1', point: '1' } } },
];
/** What can go wrong with the call that moves the money. Some of these answers do not tell whether it has moved. */
const storeMishaps = [
  { lost: true },
  { offline: true },
  { twice: true },
  { status: 500 },
  { status: 502, done: true },
  { status: 429 },
  { status: 401 },
  { status: 422, body: { errors: { otp_code: ['This code is odd'] } } },
  { done: true, body: { result: 1 } },
  { done: true, body: { result: '1', message: 5, data: { trx_id: {} } } },
  { done: true, body: { result: 2 } },
  { done: true, body: 'gibberish' },
  'late',
  'new sign-in',
  // the app is killed before the answer arrives
  { done: true, never: true },
] as const;

const says = {
  success: 'Success',
  unsure: "We couldn't tell whether this went through. Please check before you send it again.",
  question: 'What you sent may already have arrived. Send it again?',
};

const road = ['TransferConfirmPage', 'TransferOtpPage', 'QrTransferPage'];
const forms = [...entrances.filter(({ byCode }) => !byCode).map(({ page }) => page), 'QrTransferPage'];
/** The page that a notification opens. */
const notice = 'PointTransactionDetailPage';
const top = () => openPages().at(-1)!.name;

/** Each step of the current payment, printed if the test fails. */
let story: string[] = [];

/** Takes the last match, since the page on top is rendered last. */
const find = (what: string | RegExp) => screen.queryAllByLabelText(what).at(-1) ?? screen.queryAllByText(what).at(-1);
const shows = (what: string) => find(what) !== undefined;
const warns = () =>
  screen.root.findAll(({ props }) => [props.role, props.accessibilityRole].includes('alert')).length > 0;

const pass = () => act(async () => void jest.advanceTimersByTime(10));
async function settle() {
  await pass();
  await waitFor(() => expect(shows('Loading')).toBe(false));
  await pass();
}
/** An impatient user presses more than once. */
async function press(what: string, times = 1) {
  story.push(`presses ${what}${times > 1 ? ` ${times} times` : ''}`);
  await waitFor(() => expect([what, shows(what)]).toEqual([what, true]));
  const control = find(what)!;
  await act(async () => {
    for (let count = 0; count < times; count += 1) fireEvent.press(control);
  });
}
async function type(what: string | RegExp, text: string) {
  story.push(`types ${text} into ${what}`);
  await waitFor(() => expect([what, find(what) !== undefined]).toEqual([what, true]));
  await act(async () => fireEvent.changeText(find(what)!, text));
}

test('no payment is made twice without a question, each one has the right message, and the books are exact', async () => {
  const asked = process.env.RUNS;
  const seed = Number(process.env.SEED ?? (asked ? Date.now() % 1_000_000 : 1));
  const runs = Number(asked ?? 60);
  const random = chance(seed);
  const { service } = await openApp({ as: ['customer', 'wallet', 'agent'] });
  const { people } = service;
  for (const person of people.all)
    Object.assign(person, { deposit: 3e6, borrow: 3e6, points: 3e5, agentDeposit: 3e6, cashbook: 3e6 });
  const held = () =>
    people.all.flatMap((person) => funds.map((fund) => person[fund])).reduce((sum, balance) => sum + balance, 0) +
    outside.reduce((sum, account) => sum + balanceOf(people, account), 0);
  const start = held();

  let payer = people.all[0]!;
  const enter = async (person: Person, as: Transfer['sender']) => {
    payer = person;
    story.push(`${person.name} signs in`);
    const { access, guard } = people.signIn(person, as);
    await act(async () => void signIn(as, person.phone, access, guard));
  };

  const signedInAs = (as: Transfer['sender']) => people.signedBy(readSecurePref(senderToken[as]))?.person;

  /** Payments that may have been made without a clear answer: the payer is asked before the same is sent again. */
  const unsure = new Set<string>();
  const told = { success: 0, unsure: 0, refused: 0, asked: 0 };
  /** Each function lets the service carry out a payment that it has held back. */
  let release: (() => void)[] = [];
  const later = () => new Promise<void>((resolve) => release.push(resolve));
  const releaseAll = async () => {
    await act(async () => release.forEach((one) => one()));
    release = [];
    await pass();
  };

  /** A tapped notification opens a page, whatever the payer is doing. */
  const notify = async () => {
    story.push('a notification opens a page');
    await act(async () => void pushPage(notice, { id: '1' }));
  };

  /** Enters a code, and checks that the message to the payer agrees with the books. */
  async function store({ from, as = 'wallet' }: Entrance, receiver: Person, amount: string) {
    // for an agent, the same payment from the other balance counts as a second try
    const subject = [payer.id, as === 'agent' ? as : from, receiver.phone, amount].join();
    const call = `${roots[as]}/*store`;
    const [by, calls] = [payer, service.received(call).length];
    const count = () => historyOf(people, [by, from]).filter((line) => line.amount < 0).length;
    const before = count();
    const hadEnded = !isSignedIn(as);
    const sent = () => service.received(call).length - calls;
    const code = people.codeFor(payer.phone) ?? '111111';
    if (random.is(0.1)) people.outdateCodes();
    await type('Please enter the 6-digit code', random.is(0.8) ? code : random.of(['000000', '12']));

    const mishap = random.is(0.5) ? random.of(storeMishaps) : {};
    story.push(`store: ${JSON.stringify(mishap)}`);
    const end = service.answer(call, {
      ...(typeof mishap === 'string' ? { until: later() } : mishap),
      times: 1,
    });
    await press('Confirm', random.of([1, 1, 3]));
    await pass();
    expect(shows(says.question)).toBe(unsure.has(subject));
    if (unsure.has(subject)) {
      told.asked += 1;
      const choice = random.of(['Cancel', 'Take a look', 'Send again', 'Send again']);
      await press(choice);
      await pass();
      if (choice !== 'Send again') {
        end();
        expect([sent(), count()]).toEqual([0, before]);
        if (choice === 'Take a look') await goBack();
        return;
      }
    }
    if (typeof mishap === 'object' && 'never' in mishap && shows('Loading')) {
      unsure.add(subject);
      await restartApp();
      return;
    }
    if (random.is(0.2)) await goBack();
    if (random.is(0.1)) await notify();
    // without a sign-in the press sends nothing, and the notice about that would be gone after this time
    if (mishap === 'late' && !hadEnded) await passTime();
    if (mishap === 'new sign-in') {
      await enter(random.of([payer, ...people.all]), as);
      // only the latest payment is carried out: an earlier one would be counted as this one
      await act(async () => release.pop()?.());
      await pass();
      // the next user is not told how the payment ended, so its payer is asked before sending the same again
      if (payer !== by && sent() > 0) {
        end();
        expect(shows(says.success) || shows(says.unsure)).toBe(false);
        unsure.add(subject);
        return;
      }
    }
    await settle();
    end();

    const outcome = shows(says.success) ? 'success' : shows(says.unsure) ? 'unsure' : 'refused';
    told[outcome] += 1;
    const moved = count() - before;
    expect(sent()).toBe(hadEnded || 'offline' in Object(mishap) ? 0 : 1);
    if (outcome === 'success') {
      expect(moved).toBe(1);
      await press('OK');
      await settle();
      expect(openPages().filter(({ name }) => road.includes(name))).toEqual([]);
    } else if (outcome === 'unsure') {
      expect(moved).toBeLessThanOrEqual(1);
      unsure.add(subject);
      await press(random.of(['Close', 'Take a look']));
      await settle();
      if (!road.includes(top())) await goBack();
    } else expect([moved, warns()]).toEqual([0, true]);
  }

  async function fill({ as, to, from, byCode }: Entrance, receiver: Person, amount: string) {
    if (!byCode) await type(to === 'agent' ? 'To account (Agent)' : /^To account( \(Customer\))?$/, receiver.phone);
    await type(from === 'points' ? /^Points/ : 'Amount (kyat)', amount);
    if (as === 'agent') await press(from === 'cashbook' ? 'From cashbook' : 'From deposit');
  }

  async function scan({ to }: Entrance, { name, phone }: Person) {
    await press('Scan');
    await waitFor(() => screen.UNSAFE_getByType(CameraView));
    const code = { qr_type: '1', is_customer: to === 'customer' ? 1 : 0, name, phone };
    await act(async () =>
      fireEvent(screen.UNSAFE_getByType(CameraView), 'barcodeScanned', { data: encipher(JSON.stringify(code)) }),
    );
  }

  async function pay() {
    const entrance = random.of(entrances);
    const { as = 'wallet' } = entrance;
    // the last payment may have ended without a sign-in, or with that of another person
    if (!isSignedIn(as) || signedInAs(as) !== payer) await enter(payer, as);
    const receiver = random.of(people.all.filter((person) => person !== payer));
    const amount = String(random.of([1, 2, 3, 4, 5, 6, 7, 8, 9, 10]) * 100);
    story = [`${JSON.stringify(entrance)}: ${payer.name} pays ${receiver.name} ${amount}`];
    await act(async () => {
      goHome();
      void pushPage(entrance.page, entrance.parameters as never);
    });
    await settle();
    if (entrance.byCode) await scan(entrance, receiver);
    else if (entrance.to === 'agent' && entrance.page !== 'CashOutFormPage') await press('To agent');

    for (let step = 0; step < 12; step += 1) {
      await settle();
      if (top() === logins[as] && random.is(0.7)) {
        // closes the login, which has opened above the page of the payment
        await enter(payer, as);
        await goBack();
        await settle();
        expect(forms).toContain(top());
      }
      const page = top();
      if (![...road, ...forms].includes(page)) return;
      if (random.is(0.04)) {
        const before = payer;
        await enter(random.of(people.all), as);
        await settle();
        // after a new sign-in the payer is back at the form, and the payment is checked again
        if (payer === before) expect(forms).toContain(top());
        else expect(top()).toBe('HomePage');
      } else if (random.is(0.06)) await goBack();
      else if (page === 'TransferOtpPage') await store(entrance, receiver, amount);
      else {
        if (forms.includes(page)) await fill(entrance, receiver, amount);
        const mishap = random.is(0.25) ? random.of(mishaps) : {};
        story.push(`${page}: ${JSON.stringify(mishap)}`);
        const end = service.answer(`POST ${roots[as]}/*`, { ...mishap, times: 1 });
        await press('Continue', random.of([1, 1, 2]));
        const notified = random.is(0.1);
        if (notified) await notify();
        await settle();
        if (notified && top() === notice) await goBack();
        end();
        expect(top() !== page || warns()).toBe(true);
      }
    }
  }

  let count = 0;
  try {
    for (; count < runs; count += 1) {
      await pay();
      await releaseAll();
      expect(held()).toBe(start);
    }
  } catch (error) {
    console.error(
      [
        `SEED=${seed}, payment ${count + 1}`,
        ...story,
        openPages()
          .map(({ name }) => name)
          .join(' > '),
      ].join('\n'),
    );
    throw error;
  }
  if (asked) console.log(`SEED=${seed}: ${count} payments, ${JSON.stringify(told)}`);
}, 3_600_000);
