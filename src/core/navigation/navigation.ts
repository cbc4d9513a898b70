import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';

import { logScreen } from '../device/reports';
import { followHistory } from './back';
import type { AnswerOf, Given, PageName } from './pages';

type PageRoute = { name: string; parameters: Record<string, unknown> };
/** One kind of screen shows every page; home lies under all of them and is never removed. */
export type Stack = { Page: PageRoute };

export const navigator = createNavigationContainerRef<Stack>();
export const home: PageRoute = { name: 'HomePage', parameters: {} };

type Route = { key: string; name: string; params: PageRoute };
type Opened = { promise: Promise<unknown>; settle: (answer: unknown) => void };

/** Pages that somebody waits for, by the key of their route. */
const opened = new Map<string, Opened>();
/** The page that is being opened, until it shows. */
let opening: { name: string; key: string } | undefined;
let count = 0;

const routes = () => (navigator.getRootState()?.routes ?? []) as Route[];

export const isOpen = (key: string) => routes().some((route) => route.key === key);

const show = (next: Route[]) => {
  const state = navigator.getRootState();
  if (!state) return;
  navigator.dispatch(CommonActions.reset({ ...state, routes: next, index: next.length - 1 }));
};

function open(
  name: string,
  parameters: Record<string, unknown> = {},
  below: (now: Route[]) => Route[],
): Promise<unknown> {
  if (!navigator.isReady()) return Promise.resolve(undefined);
  // a second press while the page is still coming
  if (opening?.name === name) return opened.get(opening.key)?.promise ?? Promise.resolve(undefined);
  const now = routes();
  if (name === home.name) {
    show(now.slice(0, 1));
    return Promise.resolve(undefined);
  }
  const key = `page-${(count += 1)}`;
  let settle: Opened['settle'] = () => undefined;
  const promise = new Promise<unknown>((resolve) => {
    settle = resolve;
  });
  opened.set(key, { promise, settle });
  opening = { name, key };
  show([...below(now), { key, name: 'Page', params: { name, parameters } }]);
  return promise;
}

type Answer<Name extends PageName> = Promise<AnswerOf<Name> | undefined>;

/** Puts a page on top. Ends with what the page answers, or with nothing when the user just goes back. */
export const pushPage = <Name extends PageName>(name: Name, ...[parameters]: Given<Name>) =>
  open(name, parameters, (now) => now) as Answer<Name>;

/** Puts a page in place of the top one. */
export const replacePage = <Name extends PageName>(name: Name, ...[parameters]: Given<Name>) =>
  open(name, parameters, (now) => now.slice(0, Math.max(1, now.length - 1))) as Answer<Name>;

/** Leaves home with this page above it. */
export const resetToPage = <Name extends PageName>(name: Name, ...[parameters]: Given<Name>) =>
  open(name, parameters, (now) => now.slice(0, 1)) as Answer<Name>;

export const goHome = () => {
  if (navigator.isReady()) show(routes().slice(0, 1));
};

/** What the user's own back does; a page may ask first. */
export const goBack = () => {
  if (navigator.isReady() && navigator.canGoBack()) navigator.goBack();
};

/** Closes one page, wherever it lies. Without a question, and without touching the pages above it. */
export function closePage(key: string, answer?: unknown) {
  opened.get(key)?.settle(answer);
  opened.delete(key);
  const now = routes();
  const rest = now.filter((route, index) => index === 0 || route.key !== key);
  if (rest.length < now.length) show(rest);
}

/** The page has drawn itself: from now on the same page may be opened once more. */
export const pageShown = (key: string) => {
  if (opening?.key === key) opening = undefined;
};

/** Called once the pages are there. */
export function followPages() {
  let shown: string | undefined;
  const keepHistory = followHistory({ count: () => routes().length, goBack });
  const follow = () => {
    const now = routes();
    for (const [key, { settle }] of opened) {
      if (now.some((route) => route.key === key)) continue;
      opened.delete(key);
      pageShown(key);
      settle(undefined);
    }
    keepHistory();
    const top = now.at(-1);
    if (top && top.key !== shown) logScreen(top.params.name);
    shown = top?.key;
  };
  follow();
  return navigator.addListener('state', follow);
}
