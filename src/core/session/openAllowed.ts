import type { Sender } from '../api/result';
import { pageOnTop } from '../navigation/navigation';
import { showBusyDialog } from '../ui/dialogs/messageDialog';
import { loadProfile, type Profiles } from './profile';
import { tellFailure } from './tellFailure';

let checking = false;

/** Opens something once the service has confirmed that this person may use it, and tells who may not why. */
export async function openAllowed<Who extends Sender>(sender: Who, open: (profile: Profiles[Who]) => unknown) {
  // a second press may come before the cover lies over the page
  if (checking) return;
  checking = true;
  const askedOn = pageOnTop();
  const cover = showBusyDialog({ yields: true });
  // back, or a page that a notification opens, takes the cover away, and nothing is waited for any more
  const outcome = await Promise.race([loadProfile(sender), cover.answer]);
  cover.close();
  checking = false;
  // whoever has been led elsewhere meanwhile stays there
  if (!outcome || askedOn !== pageOnTop()) return;
  if (outcome.state === 'data') void open(outcome.data);
  else tellFailure(outcome, askedOn);
}
