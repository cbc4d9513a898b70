import { agent } from '../api/client';
import { path } from '../api/path';
import type { Sender } from '../api/result';
import { translate } from '../i18n/texts';
import { goHome, navigator, pushPage, replacePage, resetToPage } from '../navigation/navigation';
import { isBlank } from '../text';
import { showMessageDialog } from '../ui/dialogs/messageDialog';
import { showColoredSnackBar } from '../ui/dialogs/snackBar';
import { signOut } from './session';

const loginOf = {
  customer: 'CustomerLoginPage',
  wallet: 'WalletLoginPage',
  agent: 'AgentLoginPage',
} as const satisfies Record<Sender, string>;

const headingOf = (sender: Sender) => (sender === 'agent' ? { target: 'agent' } : {});

/** Opens the login page of one kind of user over the current page. */
export const openLogin = (sender: Sender) => pushPage(loginOf[sender], headingOf(sender));

const expiring = new Set<Sender>();

/** Ends an expired sign-in and leads to its login page: once, however many requests failed together. */
export async function sessionExpired(sender: Sender, message?: string) {
  if (expiring.has(sender)) return;
  expiring.add(sender);
  // signed with the token that is dropped now; its answer changes nothing
  if (message !== undefined && sender === 'agent')
    void agent.post(path`notification-service/unsubscribe`, { token: '' });
  signOut(sender);
  if (message === undefined) showColoredSnackBar(translate('need_login'), 'danger');
  else {
    await showMessageDialog({
      title: translate('warning'),
      icon: 'expired',
      color: 'warning',
      message: isBlank(message) ? 'Please Login Again' : message,
      choices: [{ label: translate('login'), value: true }],
      dismissable: false,
    });
  }
  expiring.delete(sender);
  // the page that an earlier one has led to keeps what is typed there
  if (navigator.getCurrentRoute()?.params.name !== loginOf[sender])
    void resetToPage(loginOf[sender], headingOf(sender));
}

type LoginQuestion = {
  /** Whose login page opens, and whose registration where it is not the same. */
  brand?: 'tovalin' | 'kelm';
  registerBrand?: 'tovalin' | 'kelm';
  /** What opens afterwards. */
  target?: string;
  /** The shop, seller or post that the user was heading for. */
  pendingItem?: string;
  message?: string;
  /** The login page takes the place of this one. */
  replace?: boolean;
  /** Go home when the user wants neither. */
  homeWhenDismissed?: boolean;
};

/** Asks a guest to log in or to register. */
export async function askToLogin({
  brand = 'tovalin',
  registerBrand = brand,
  target = 'profile',
  pendingItem,
  message,
  replace,
  homeWhenDismissed,
}: LoginQuestion = {}) {
  const choice = await showMessageDialog({
    title: `${translate('confirm')}!`,
    icon: 'login',
    message: message ?? translate('login_or_register'),
    choices: [
      { label: translate('register'), value: 'register', look: 'outlined' },
      { label: translate('login'), value: 'login' },
    ],
  });
  const open = replace ? replacePage : pushPage;
  if (choice === 'login') void open(brand === 'kelm' ? 'KelmLoginPage' : 'CustomerLoginPage', { target, pendingItem });
  else if (choice === 'register')
    void open(registerBrand === 'kelm' ? 'KelmRegisterPage' : 'AppRegisterPage', {
      target: `${target}_regis`,
      pendingItem,
    });
  else if (homeWhenDismissed) goHome();
}
