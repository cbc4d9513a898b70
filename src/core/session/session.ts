import { create } from 'zustand';

import { guardToken, senderToken } from '../api/http';
import type { Sender } from '../api/result';
import { readSecurePref, writeSecurePref, type PreferenceKey } from '../storage/preferences';

/** What is stored of each sign-in. */
const keysOf = {
  customer: [senderToken.customer, 'email', 'profile', 'birthday'],
  wallet: [senderToken.wallet, guardToken.wallet],
  agent: [senderToken.agent, guardToken.agent],
} as const satisfies Record<Sender, readonly PreferenceKey[]>;

const read = (): Record<Sender, string | undefined> => ({
  customer: readSecurePref(senderToken.customer),
  wallet: readSecurePref(senderToken.wallet),
  agent: readSecurePref(senderToken.agent),
});

const useSessions = create(read);

/** The token of this sign-in: another one tells that somebody has signed in since. */
export const useToken = (sender: Sender) => useSessions((state) => state[sender]);
/** Whether somebody is signed in; the page is drawn again when that changes. */
export const useSignedIn = (sender: Sender = 'customer') => useToken(sender) !== undefined;
export const isSignedIn = (sender: Sender = 'customer') => read()[sender] !== undefined;

/** Run at start, and when the app comes to the front. */
export const refreshLoginState = () => useSessions.setState(read());

/** Keeps the tokens of a good login. An answer without a usable token stores nothing and gives false. */
export function signIn(sender: 'customer', token: string): boolean;
export function signIn(sender: 'wallet' | 'agent', token: string, guard: string): boolean;
export function signIn(sender: Sender, token: string, guard?: string): boolean {
  if (!token || token === 'null' || guard === '' || guard === 'null') return false;
  // an expired sign-in may never have been ended, and it may have been somebody else's
  if (isSignedIn(sender)) signOut(sender);
  writeSecurePref(senderToken[sender], `Bearer ${token}`);
  if (sender !== 'customer') writeSecurePref(guardToken[sender], guard);
  refreshLoginState();
  return true;
}

/** Runs at the next sign-in. Returns what ends the waiting. */
export const whenSignedIn = (sender: Sender, run: () => void) =>
  useSessions.subscribe((now, before) => {
    if (now[sender] && !before[sender]) run();
  });

const onSignOut = new Set<(sender: Sender) => void>();

/** For what a feature holds of a signed-in person: it is told to drop it. */
export const whenSignedOut = (drop: (sender: Sender) => void) => void onSignOut.add(drop);

/** How often somebody has logged out here. */
const useLogouts = create<Record<Sender, number>>(() => ({ customer: 0, wallet: 0, agent: 0 }));
export const useLogoutCount = (sender: Sender) => useLogouts((count) => count[sender]);

/**
 * Ends one sign-in on this phone; the others, the language and the theme stay. Whoever logs out leaves nothing to be
 * seen; what has expired under somebody's hands stays beneath the login.
 */
export function signOut(sender: Sender, { expired = false } = {}) {
  for (const key of keysOf[sender]) writeSecurePref(key, undefined);
  if (!expired) useLogouts.setState((count) => ({ ...count, [sender]: count[sender] + 1 }));
  refreshLoginState();
  for (const drop of onSignOut) drop(sender);
}
