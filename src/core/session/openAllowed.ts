import type { Sender } from '../api/result';
import { pageOnTop } from '../navigation/navigation';
import { showBusyDialog } from '../ui/dialogs/messageDialog';
import { showErrorStateMessage } from '../ui/dialogs/snackBar';
import { sessionExpired } from './login';
import { loadProfile, type Profiles } from './profile';
import { handleResponseTarget } from './targets';

let checking = false;

type Options = {
  /** For a page with a view of its own for guests, as in `useProfile`. */
  welcomesGuests?: boolean;
};

/** Opens something once the service has confirmed that this person may use it, and tells who may not why. */
export async function openAllowed<Who extends Sender>(
  sender: Who,
  open: (profile: Profiles[Who]) => unknown,
  { welcomesGuests = false }: Options = {},
) {
  // a second press may come before the cover lies over the page
  if (checking) return;
  checking = true;
  const askedOn = pageOnTop();
  const cover = showBusyDialog({ yields: true });
  // a page that a notification opens takes the cover away, and nothing is waited for any more
  const outcome = await Promise.race([loadProfile(sender), cover.answer]);
  cover.close();
  checking = false;
  // whoever has been led elsewhere meanwhile stays there
  if (!outcome || askedOn !== pageOnTop()) return;
  if (outcome.state === 'data') void open(outcome.data);
  else if (outcome.state === 'refused') handleResponseTarget(outcome);
  else if (outcome.error === 'no_login' && !welcomesGuests) void sessionExpired(sender);
  else showErrorStateMessage(outcome.error);
}
