import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { failed, type ResultState, type Sender } from '../api/result';
import { translate } from '../i18n/texts';
import { isOpen } from '../navigation/navigation';
import { usePageKey } from '../navigation/usePageKey';
import { useReturn } from '../navigation/useReturn';
import { showErrorSnackBar, showErrorStateMessage } from '../ui/dialogs/snackBar';
import { sessionExpired } from './login';
import { isNewProfile, knownProfile, loadProfile, reloadProfile, useProfileState, type Profiles } from './profile';
import { isSignedIn, signOut, useToken } from './session';
import { handleResponseTarget, loginAskedFor } from './targets';

const guests = {
  customer: failed('customer', 'no_login'),
  wallet: failed('wallet', 'no_login'),
  agent: failed('agent', 'no_login'),
} satisfies Record<Sender, unknown>;

type Options = {
  /** Off for a page that only needs to know who it is: an older profile will do, and nothing is said about it. */
  tellsErrors?: boolean;
  /** For a page with a view of its own for guests: it shows that when the sign-in has ended, and no login page opens. */
  welcomesGuests?: boolean;
};

/**
 * The profile for a page that needs it: const { result, reload } = useProfile('wallet')
 * Asking for it whenever the page comes into view checks the sign-in, too, and leads on whoever must do something first.
 * A page that has shown a profile goes on showing it, whatever the service says later.
 */
export function useProfile<Who extends Sender>(
  sender: Who,
  { tellsErrors = true, welcomesGuests = false }: Options = {},
): { result: ResultState<Profiles[Who]>; reload: () => Promise<void> } {
  const held: ResultState<Profiles[Who]> = useProfileState(sender);
  const token = useToken(sender);
  const page = usePageKey();
  const inView = useIsFocused();
  // what the page shows stays beneath the login to which an ended sign-in leads, until somebody has signed in
  const [shown, setShown] = useState(held);
  if (token && held !== shown) setShown(held);

  const ask = async (load: typeof loadProfile) => {
    // the page itself tells a guest to log in
    if (!isSignedIn(sender)) return;
    const outcome = await load(sender);
    if (!outcome || outcome.state === 'data' || (page && !isOpen(page))) return;
    // else the page shows why it has none
    const staysShown = knownProfile(sender) !== undefined;
    if (outcome.state === 'refused') {
      if (welcomesGuests && loginAskedFor(outcome.target) === sender) {
        signOut(sender, { expired: true });
        showErrorSnackBar(outcome.message || translate('need_login'));
      } else if (staysShown || loginAskedFor(outcome.target)) handleResponseTarget(outcome);
    } else if (outcome.error === 'no_login' && !welcomesGuests) void sessionExpired(sender);
    else if (tellsErrors && (staysShown || outcome.error === 'no_login')) showErrorStateMessage(outcome.error);
  };
  const begin = useEffectEvent(() => {
    // whoever opened the page may have asked whether it is allowed
    if (token && inView && !isNewProfile(sender)) void ask(loadProfile);
  });
  useEffect(() => begin(), [sender, token]);
  useReturn(true, () => void ask(loadProfile));

  return {
    result: token ? held : shown.state === 'data' ? shown : guests[sender],
    reload: () => ask(reloadProfile),
  };
}
