import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { failed, type ResultState, type Sender } from '../api/result';
import { isOpen } from '../navigation/navigation';
import { usePageKey } from '../navigation/usePageKey';
import { useReturn } from '../navigation/useReturn';
import {
  isNewProfile,
  knownProfile,
  loadProfile,
  reloadProfile,
  useProfileState,
  type Profiles,
} from '../session/profile';
import { isSignedIn, useToken } from '../session/session';
import { tellFailure } from '../session/tellFailure';

const guests = {
  customer: failed('customer', 'no_login'),
  wallet: failed('wallet', 'no_login'),
  agent: failed('agent', 'no_login'),
} satisfies Record<Sender, unknown>;

type Options = {
  /** Off for a page that only needs to know who it is: an older profile will do, and nothing is said about it. */
  tellsErrors?: boolean;
};

/**
 * The profile for a page that needs it: const { result, reload } = useProfile('wallet')
 * Asking for it whenever the page comes into view checks the sign-in, too, and leads on whoever must do something first.
 * A page that has shown a profile goes on showing it, whatever the service says later.
 */
export function useProfile<Who extends Sender>(
  sender: Who,
  { tellsErrors = true }: Options = {},
): { result: ResultState<Profiles[Who]>; reload: () => Promise<void> } {
  const held: ResultState<Profiles[Who]> = useProfileState(sender);
  const token = useToken(sender);
  const page = usePageKey();
  const inView = useIsFocused();
  // whose sign-in was missing last: the service may ask for another one than the page's own
  const missing = useRef<Sender>(sender);

  const ask = async (load: typeof loadProfile) => {
    const outcome = await load(sender);
    if (!outcome || outcome.state === 'data' || (page && !isOpen(page))) return;
    const lacksSignIn = outcome.state === 'error' && outcome.error === 'no_login';
    if (lacksSignIn) missing.current = outcome.sender;
    // else the page shows why it has none
    const staysShown = knownProfile(sender) !== undefined;
    const isTold = outcome.state === 'refused' || tellsErrors;
    if ((staysShown && isTold) || lacksSignIn) tellFailure(outcome, page);
  };
  // by itself a page asks for nobody who has to log in first
  const check = () => {
    if (isSignedIn(sender) && isSignedIn(missing.current)) void ask(loadProfile);
  };
  const begin = useEffectEvent(() => {
    // whoever opened the page may have asked whether it is allowed
    if (inView && !isNewProfile(sender)) check();
  });
  useEffect(() => begin(), [sender, token]);
  useReturn(true, check);

  return {
    result: token || held.state === 'data' ? held : guests[sender],
    reload: async () => {
      // a guest is not led to the login for pulling a page down
      if (token || held.state === 'data') await ask(reloadProfile);
    },
  };
}
