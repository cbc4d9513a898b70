import { customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import { translate } from '@/core/i18n/texts';
import { sessionExpired } from '@/core/session/login';
import { signOut } from '@/core/session/session';
import { confirmLeaving, showBusyDialog } from '@/core/ui/dialogs/messageDialog';
import { showErrorStateMessage } from '@/core/ui/dialogs/snackBar';

/** Asks the customer, then ends the sign-in at the service and on this phone. True when that was done. */
export async function logOut(): Promise<boolean> {
  if (!(await confirmLeaving(translate('rysuerloutacc')))) return false;
  const cover = showBusyDialog();
  const outcome = await customer.command(path`logout`);
  cover.close();
  if (outcome.state === 'data') {
    signOut('customer');
    return true;
  }
  // a refusal is silent: the customer just stays signed in
  if (outcome.state === 'error' && outcome.error === 'no_login') void sessionExpired('customer');
  else if (outcome.state === 'error') showErrorStateMessage(outcome.error);
  return false;
}
