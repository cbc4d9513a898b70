import { pageOnTop } from '@/core/navigation/navigation';
import { askToLogin } from '@/core/session/login';
import { loadProfile } from '@/core/session/profile';
import { isSignedIn } from '@/core/session/session';
import { handleResponseTarget } from '@/core/session/targets';
import { showBusyDialog } from '@/core/ui/dialogs/messageDialog';
import { showErrorStateMessage } from '@/core/ui/dialogs/snackBar';

const logo: number = require('../../../assets/icons/gift_logo.png');

export const askForWallet = () => askToLogin({ brand: 'wallet', target: 'gift', logo });

/** For the customer's own loans, which need no wallet. */
export const askForBorrower = () => askToLogin({ registerBrand: 'kelm', target: 'gift_borrow' });

let checking = false;

/** Opens a part of the wallet once the service has confirmed that this holder may use it, and tells who may not why. */
export async function openChecked(open: () => unknown) {
  if (!isSignedIn('wallet')) return askForWallet();
  // a second press may come before the cover lies over the page
  if (checking) return;
  checking = true;
  const askedOn = pageOnTop();
  const cover = showBusyDialog();
  const outcome = await loadProfile('wallet');
  cover.close();
  checking = false;
  // whoever has been led elsewhere meanwhile stays there
  if (!outcome || askedOn !== pageOnTop()) return;
  if (outcome.state === 'data') void open();
  else if (outcome.state === 'refused') handleResponseTarget(outcome);
  else showErrorStateMessage(outcome.error);
}
