import { logAnalyticsEvent } from '@/core/device/reports';
import { logOut } from '@/core/session/logout';

/** True when the holder has signed out. */
export async function leaveWallet(): Promise<boolean> {
  const left = await logOut('wallet');
  if (left) logAnalyticsEvent('payment_service_logout');
  return left;
}
