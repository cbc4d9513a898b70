import type { Refused, Sender } from '../api/result';
import { translate } from '../i18n/texts';
import { pushPage } from '../navigation/navigation';
import { rowOf } from '../rowOf';
import { showActionSnackBar, showErrorSnackBar } from '../ui/dialogs/snackBar';
import { loginDemanded } from './login';

const actions: Record<string, (message: string) => void> = {
  profile: (message) => showActionSnackBar(message, { label: 'Profile', onPress: () => pushPage('ProfilePage') }),
  'send-request': (message) =>
    showActionSnackBar(message, { label: 'Send Request', onPress: () => pushPage('ContactRequestForm') }),
};

const logins: Record<string, Sender> = { agent_login: 'agent', gift_login: 'wallet', customer_login: 'customer' };

/** Whose sign-in a refusal asks for. */
export const loginAskedFor = (target: string) => rowOf(logins, target);

/** Tells why the service refused, and leads to what the user must do first. */
export function handleResponseTarget({ target, message }: Refused) {
  const sender = loginAskedFor(target);
  if (sender) void loginDemanded(sender, message);
  else (rowOf(actions, target) ?? showErrorSnackBar)(message || translate('something_wrong'));
}
