import { logAnalyticsEvent } from '@/core/device/reports';
import { pushPage } from '@/core/navigation/navigation';
import { logOut } from '@/core/session/logout';

/** Asks the holder, signs out, and shows what the wallet offers to guests. */
export async function leaveWallet() {
  if (!(await logOut('wallet'))) return;
  logAnalyticsEvent('payment_service_logout');
  void pushPage('WalletHomePage');
}
