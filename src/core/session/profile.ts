import { create } from 'zustand';

import { customer } from '../api/client';
import { path } from '../api/path';
import { anything, read } from '../api/record';
import { failed, loading, type ResultState } from '../api/result';
import { readSecurePref, writeSecurePref } from '../storage/preferences';
import { CustomerProfileResponse, type CustomerProfile } from './records';
import { isSignedIn, signOut, whenSignedOut } from './session';

type Held = {
  profile?: CustomerProfile;
  /** Where the last load stands. */
  result: ResultState<CustomerProfile>;
  /** The celebration is to be shown: once on each birthday. */
  showBirthday: boolean;
};

const nobody: Held = { profile: undefined, result: loading, showBirthday: false };

export const useProfileState = create<Held>(() => nobody);
export const useProfile = () => useProfileState((state) => state.profile);
export const hideBirthday = () => useProfileState.setState({ showBirthday: false });

whenSignedOut((sender) => {
  if (sender === 'customer') useProfileState.setState(nobody);
});

function storedProfile(): CustomerProfile | undefined {
  try {
    return read(CustomerProfileResponse, JSON.parse(readSecurePref('profile') ?? 'null'))?.data;
  } catch {
    return undefined;
  }
}

const keep = (profile: CustomerProfile) =>
  useProfileState.setState({ profile, result: { state: 'data', data: profile } });

function celebrate(profile: CustomerProfile) {
  const isBirthday = profile.is_birthday === '1';
  const wasCelebrated = readSecurePref('birthday') === '1';
  writeSecurePref('birthday', isBirthday ? '1' : '0');
  useProfileState.setState({ showBirthday: isBirthday && !wasCelebrated });
}

let running: { token: string; ended: Promise<void> } | undefined;

async function load(token: string) {
  const answer = await customer.get(path`customer/profile`, anything);
  // somebody else has signed in, or nobody is signed in any more
  if (readSecurePref('token') !== token) return;
  if (answer.state === 'data') {
    const profile = read(CustomerProfileResponse, answer.data)?.data;
    if (!profile) return useProfileState.setState({ result: failed('customer', 'unknown_err') });
    writeSecurePref('profile', JSON.stringify(answer.data));
    keep(profile);
    return celebrate(profile);
  }
  if (answer.state === 'error' && answer.error === 'no_login') {
    signOut('customer');
    return useProfileState.setState({ result: answer });
  }
  const stored = answer.state === 'error' && answer.error === 'no_internet' ? storedProfile() : undefined;
  if (stored) keep(stored);
  else useProfileState.setState({ result: answer });
}

/** Shows the stored profile at once and asks the service for the present one. A guest's is not asked for. */
export function loadProfile(): Promise<void> {
  const token = readSecurePref('token');
  if (!token || !isSignedIn()) {
    useProfileState.setState({ ...nobody, result: failed('customer', 'no_login') });
    return Promise.resolve();
  }
  if (running?.token === token) return running.ended;
  const stored = useProfileState.getState().profile ?? storedProfile();
  if (stored) keep(stored);
  else useProfileState.setState({ result: loading });
  const ended = load(token).finally(() => {
    if (running?.ended === ended) running = undefined;
  });
  running = { token, ended };
  return ended;
}

type OrderType =
  'terminalWholesale' | 'doorToDoor' | 'fuelTrader' | 'demandOrder' | 'retail' | 'wholesale' | 'shipment';

const shownWith = [
  ['terminalWholesale', 'show_terminalwholesale'],
  ['doorToDoor', 'show_doortodoor'],
  ['fuelTrader', 'show_wholesaler'],
  ['demandOrder', 'show_wholesaler'],
  ['retail', 'show_petrolstationretail'],
  ['wholesale', 'show_petrolstationwholesale'],
  ['shipment', 'is_importer'],
] as const satisfies [OrderType, keyof CustomerProfile][];

/** The kinds of order that this customer may place and see, in the order in which they are shown. */
export const orderTypesOf = (profile: CustomerProfile | undefined): OrderType[] =>
  shownWith.filter(([, flag]) => profile?.[flag] === '1').map(([type]) => type);
