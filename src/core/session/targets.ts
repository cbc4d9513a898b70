import type { Refused } from '../api/result';
import { pushPage } from '../navigation/navigation';
import { showActionSnackBar, showErrorSnackBar } from '../ui/snackBar';
import { sessionExpired } from './login';

const actions: Record<string, (message: string) => void> = {
  profile: (message) => showActionSnackBar(message, { label: 'Profile', onPress: () => void pushPage('ProfilePage') }),
  'send-request': (message) => showActionSnackBar(message, { label: 'Send Request', onPress: () => void pushPage('ContactRequestForm') }),
  agent_login: (message) => void sessionExpired('agent', message),
  gift_login: (message) => void sessionExpired('wallet', message),
  customer_login: (message) => void sessionExpired('customer', message),
};

/** Tells why the service refused, and leads to what the user must do first. */
export const handleResponseTarget = ({ target, message }: Refused) => (actions[target] ?? showErrorSnackBar)(message);
