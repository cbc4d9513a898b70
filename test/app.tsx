/**
 * Opens the whole app against a service of its own, for tests that read like what a user does:
 *
 *   const { service, user } = await openApp({ page: ['ServiceRequestForm', { service: 'retail' }] });
 *   await type('Address', 'Strand Road');
 *   await press('Confirm');
 *   expect(service.last('service-request/store').fields).toMatchObject({ address: 'Strand Road' });
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {
  act,
  cleanup,
  cleanupAsync,
  fireEvent,
  getDefaultNormalizer,
  render,
  screen,
} from '@testing-library/react-native';
import { AxiosError, CanceledError, type AxiosAdapter } from 'axios';
import { Directory, Paths } from 'expo-file-system';
import { DeviceEventEmitter, Linking } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

import { http } from '@/core/api/http';
import type { Sender } from '@/core/api/result';
import type { LanguageCode } from '@/core/i18n/language';
import { goHome, navigator, pushPage } from '@/core/navigation/navigation';
import type { AnswerOf, Given, PageName } from '@/core/navigation/pages';
import { loadProfile } from '@/core/session/profile';
import { signIn } from '@/core/session/session';
import { loadPreferences, writeSecurePref, writeThemePref, type PreferenceKey } from '@/core/storage/preferences';
import { Root } from '@/shell/Root';
import { createService, type Service } from '../service';
import type { Person } from '../service/people';
import { DOCUMENTS } from './files';
import { secrets } from './phone';
import { resetStores } from './stores';

export { screen };

let service: Service | undefined;
/** For each request without an answer, the function that cancels it. */
const waiting = new Set<() => void>();

const inProcess: AxiosAdapter = async (config) => {
  // the app compares the times of requests, and the clock stands still in tests
  jest.setSystemTime(Date.now() + 1);
  const asked = service;
  if (!asked) throw new AxiosError('No service runs', AxiosError.ERR_NETWORK, config);
  const headers = new Headers(config.headers.toJSON() as Record<string, string>);
  // `Request` sets the type of a form itself, with the boundary between its parts
  if (config.data instanceof FormData) headers.delete('content-type');
  const request = new Request(http.getUri(config), {
    method: config.method!.toUpperCase(),
    headers,
    body: config.data as BodyInit,
  });
  const arrived = () =>
    [1, 2].forEach((loaded) => config.onUploadProgress?.({ loaded, total: 2, bytes: 1, lengthComputable: true }));

  let cancel = () => undefined as void;
  const cancelled = new Promise<never>((_, reject) => {
    cancel = () => reject(new CanceledError(undefined, config));
  });
  waiting.add(cancel);
  config.signal?.addEventListener?.('abort', cancel);
  try {
    const response = await Promise.race([asked.fetch(request, arrived), cancelled]);
    const headers = Object.fromEntries(response.headers);
    return { status: response.status, statusText: '', headers, config, data: await response.text() };
  } catch (error) {
    throw error instanceof TypeError ? new AxiosError(error.message, AxiosError.ERR_NETWORK, config) : error;
  } finally {
    waiting.delete(cancel);
  }
};

/** Starts a new service, which answers all requests of the app. Tests without a page call it directly. */
export function startService(): Service {
  service = createService();
  const { request } = service;
  http.defaults.adapter = inProcess;
  global.fetch = (address, init) => {
    const givenUp = new Promise<never>((_, reject) => {
      init?.signal?.addEventListener('abort', () => reject(new Error('Given up')));
    });
    return Promise.race([request(String(address), { method: init?.method }), givenUp]);
  };
  return service;
}

/** Lets time pass. After two seconds, a page that opens requests the profile again. */
export const passTime = (seconds = 60) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/** Calls `look` until it does not throw, at most 200 times. Time passes only between calls, so no machine is too slow. */
export async function waitFor<Seen>(look: () => Seen | Promise<Seen>): Promise<Seen> {
  // an error points to the line of the test, not to this function
  const [, ...callers] = new Error().stack!.split('\n').filter((line) => !line.includes(__filename));
  for (let looks = 1; ; looks += 1) {
    try {
      return await look();
    } catch (error) {
      const { message } = error as Error;
      if (looks === 200) throw Object.assign(error as Error, { stack: [message, ...callers].join('\n') });
    }
    await act(async () => void jest.advanceTimersByTime(50));
  }
}

type Options<Name extends PageName> = {
  /** Opens above the home page: ['OrderTypeChooser', { orderType: 'retail' }] */
  page?: [name: Name, ...Given<Name>];
  /** The sign-ins that are stored on the phone. */
  as?: 'guest' | Sender | Sender[];
  language?: LanguageCode;
  dark?: boolean;
  /** Other preferences that are stored on the phone. */
  stored?: Partial<Record<PreferenceKey, string>>;
  /** The link that starts the app. */
  link?: string;
  /** Runs before the app starts: given: ({ user }) => { user.deposit = 0; } */
  given?: (before: { service: Service; user: Person }) => void;
};

export async function openApp<Name extends PageName = 'HomePage'>({
  page,
  as = 'customer',
  language,
  dark,
  stored = {},
  link,
  given,
}: Options<Name> = {}) {
  const running = startService();
  const user = running.people.all[0]!;
  given?.({ service: running, user });
  const signedIn = as === 'guest' ? {} : running.people.storedSignIns(user, [as].flat());
  for (const [key, value] of Object.entries({ langauge: language, ...signedIn, ...stored }))
    writeSecurePref(key as PreferenceKey, value);
  if (dark) writeThemePref('dark');
  if (link) jest.mocked(Linking.getInitialURL).mockResolvedValueOnce(link);

  render(<Root />);
  await waitFor(() => expect(navigator.isReady()).toBe(true));
  let answer: Promise<AnswerOf<Name> | undefined> = Promise.resolve(undefined);
  if (page)
    await act(async () => {
      answer = pushPage(...page);
    });
  return { service: running, user, /** What the page answers when it closes. */ answer };
}

/** Signs somebody in, as a login does. */
export const enter = (person: Person, as: Sender = 'customer') =>
  act(async () => {
    const { access, guard } = service!.people.signIn(person, as);
    signIn(as, person.phone, access, guard);
    await loadProfile(as);
  });

/** Kills the app, as a phone may at any time, and starts it again with what is stored on the phone. */
export async function restartApp() {
  await cleanupAsync();
  const now = Date.now();
  // this also resets the clock
  jest.clearAllTimers();
  jest.setSystemTime(now);
  resetStores();
  render(<Root />);
  await waitFor(() => expect(navigator.isReady()).toBe(true));
}

/** Ends the app and deletes everything that it has stored, so that tests do not influence each other. */
async function closeApp() {
  await act(async () => {
    goHome();
    waiting.forEach((cancel) => cancel());
  });
  cleanup();
  const faults = service?.faults ?? [];
  service = undefined;
  resetStores();
  secrets.clear();
  [Paths.document, Paths.cache, new Directory(DOCUMENTS)]
    .flatMap((folder) => (folder.exists ? folder.list() : []))
    .forEach((entry) => entry.delete());
  await AsyncStorage.clear();
  await loadPreferences();
  expect(faults).toEqual([]);
}
afterEach(closeApp);

type Said = string | RegExp;
/** Lets queries ignore the invisible marks that tell where a Myanmar text may break. */
const written = { normalizer: (text: string) => getDefaultNormalizer()(text.replace(/[\u200b\u200c]/g, '')) };

/** Finds a control by its label, otherwise a text. If several match, the one on a button. */
function shown(what: Said) {
  const labelled = screen.queryAllByLabelText(what);
  if (labelled.length === 1) return labelled[0]!;
  const texts = screen.queryAllByText(what, written);
  const onButtons = texts.length > 1 ? texts.filter(isOnButton) : [];
  return onButtons.length === 1 ? onButtons[0]! : screen.getByText(what, written);
}
function isOnButton(text: ReactTestInstance) {
  let box: ReactTestInstance | null = text;
  while (box && box.props.accessibilityRole !== 'button') box = box.parent;
  return box !== null;
}

/** Waits until this is on the screen. */
export const see = (what: Said) => waitFor(() => shown(what));
/** Waits until this text is below a dialog, which hides it from screen readers and from `see`. */
export const seeBelow = (text: Said) =>
  waitFor(() => screen.getAllByText(text, { ...written, includeHiddenElements: true }));
/** Waits until this has gone. */
export const miss = (what: Said) =>
  waitFor(() => {
    // `expect` would print the view with everything in it, which takes seconds
    if (screen.queryByText(what, written) ?? screen.queryByLabelText(what)) throw new Error(`Still there: ${what}`);
  });

type OpenPage = { name: string; parameters: Record<string, unknown> };
/** The open pages, from home to the one on top. */
export const openPages = () => navigator.getRootState()!.routes.map(({ params }) => params as OpenPage);
/** Waits until this page is on top: seePage('OrderTypeChooser', { orderType: 'retail' }) */
export const seePage = (name: string, parameters: object = {}) =>
  waitFor(() => expect(openPages().at(-1)).toMatchObject({ name, parameters }));

const doTo = async (what: Said, how: (found: Awaited<ReturnType<typeof see>>) => void) => {
  const found = await see(what);
  // the handler's promise is not awaited: after a press that opens a page, it resolves only when the page closes
  await act(async () => {
    how(found);
  });
};
export const press = (what: Said) => doTo(what, (found) => fireEvent.press(found));
/** Fills the field with this label. */
export const type = (label: Said, text: string) => doTo(label, (found) => fireEvent.changeText(found, text));
/** Fills in the customer's login page and the code, and closes the welcome. */
export async function logIn({ phone, password }: Person) {
  await type('Phone', phone);
  await type('Password', password);
  await press('Login');
  await type('Please enter the 6-digit code', await waitFor(() => service!.people.codeFor(phone)!));
  await press('Confirm');
  await press('OK');
}
/** The phone's own back button. */
export const goBack = () =>
  act(async () => {
    DeviceEventEmitter.emit('hardwareBackPress');
  });
/** Opens a link while the app is running. */
export const openLink = (url: string) =>
  act(async () => {
    for (const [, listener] of jest.mocked(Linking.addEventListener).mock.calls) listener({ url });
  });

/** A promise that the test resolves itself: service.answer('city', { until, status: 500 }), later release() */
export function held() {
  let happen = () => undefined as void;
  const until = new Promise<void>((resolve) => {
    happen = resolve;
  });
  return { until, release: () => act(async () => happen()) };
}

/** Holds back the next answer to a call until the returned function is called. `body` replaces the answer. */
export function holdBack(service: Service, call: string, body?: object) {
  const { until, release } = held();
  service.answer(call, { body, until, times: 1 });
  return release;
}
