import type { Sender } from '../api/result';
import { pageOnTop } from '../navigation/navigation';
import { showBusyDialog } from '../ui/dialogs/messageDialog';
import { loadProfile, type Profiles } from './profile';
import { tellFailure } from './tellFailure';

/** Opens something once the service has confirmed that this person may use it, and tells who may not why. */
export async function openAllowed<Who extends Sender>(sender: Who, open: (profile: Profiles[Who]) => unknown) {
  const askedOn = pageOnTop();
  const cover = showBusyDialog({ yields: true, name: 'checking' });
  // a second press has no cover of its own; back, or a page that a notification opens, takes it away: then nothing is waited for
  const outcome = await Promise.race([loadProfile(sender), cover.answer]);
  cover.close();
  // whoever has been led elsewhere meanwhile stays there
  if (!outcome || askedOn !== pageOnTop()) return;
  if (outcome.state === 'data') void open(outcome.data);
  else tellFailure(outcome, askedOn);
}
