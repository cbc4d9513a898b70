import type { Refused, Sender } from '../api/result';
import { translate } from '../i18n/texts';
import { pushPage } from '../navigation/navigation';
import { rowOf } from '../rowOf';
import { showActionSnackBar, showErrorSnackBar } from '../ui/dialogs/snackBar';
import { loginDemanded } from './login';

/** What the user must do first, by the target of a refusal. */
const steps: Record<string, { label: () => string; open: () => void }> = {
  profile: { label: () => 'Profile', open: () => void pushPage('ProfilePage') },
  'send-request': { label: () => 'Send Request', open: () => void pushPage('ContactRequestForm') },
  add_your_city: { label: () => translate('add_city'), open: () => void pushPage('AddCityPage') },
};

const logins: Record<string, Sender> = { agent_login: 'agent', gift_login: 'wallet', customer_login: 'customer' };

/** Whose sign-in a refusal asks for. */
export const loginAskedFor = (target: string) => rowOf(logins, target);

/** The button that leads to what a refusal asks for, where that is no login. */
export function stepAskedFor(target: string) {
  const step = rowOf(steps, target);
  return step && { label: step.label(), onPress: step.open };
}

/** Tells why the service refused, and leads to what the user must do first. */
export function handleResponseTarget({ target, message }: Refused) {
  const sender = loginAskedFor(target);
  if (sender) return void loginDemanded(sender, message);
  const step = stepAskedFor(target);
  const said = message || translate('something_wrong');
  if (step) showActionSnackBar(said, step);
  else showErrorSnackBar(said);
}
