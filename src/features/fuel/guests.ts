import type { PageKey } from '@/core/navigation/navigation';
import { askToLogin } from '@/core/session/login';
import { isSignedIn } from '@/core/session/session';
import { channels, type Channel, type ChannelSettings } from './channels';

/** Asks a guest to log in or to register, and then comes back to this shop. */
export function askToLoginAt(channel: Channel, shopId: string, inPlaceOf?: PageKey) {
  const { shop, loginTarget }: ChannelSettings = channels[channel];
  return askToLogin({ brand: 'kelm', target: shop?.loginTarget ?? loginTarget, pendingItem: shopId, inPlaceOf });
}

/** Opens a page of the customer's own; a guest is asked to log in first and comes back to the price list. */
export function openOwn(from: PageKey, channel: Channel, open: () => void) {
  if (isSignedIn()) open();
  else void askToLogin({ brand: 'kelm', target: channels[channel].loginTarget, inPlaceOf: from });
}
