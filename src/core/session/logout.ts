import { clients } from '../api/client';
import { path } from '../api/path';
import type { Sender } from '../api/result';
import { translate } from '../i18n/texts';
import { confirmLeaving, showBusyDialog } from '../ui/dialogs/messageDialog';
import { showErrorStateMessage } from '../ui/dialogs/snackBar';
import { signOut } from './session';

/** The sign-ins that end with each: who leaves the wallet leaves the customer's account, too. */
const endingWith = {
  customer: ['customer'],
  wallet: ['wallet', 'customer'],
  agent: ['agent'],
} satisfies Record<Sender, Sender[]>;

/** Asks the user, then ends the sign-in at the service and on this phone. True when that was done. */
export async function logOut(sender: Sender): Promise<boolean> {
  if (!(await confirmLeaving(translate('rysuerloutacc')))) return false;
  const cover = showBusyDialog();
  const outcome = await clients[sender].command(path`logout`);
  cover.close();
  // a refusal is silent: the user just stays signed in
  if (outcome.state === 'refused') return false;
  // a sign-in that the service no longer knows has nothing to end there
  if (outcome.state === 'error' && outcome.error !== 'no_login') {
    showErrorStateMessage(outcome.error);
    return false;
  }
  endingWith[sender].forEach(signOut);
  return true;
}
