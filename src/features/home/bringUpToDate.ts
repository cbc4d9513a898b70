import { reloadProfile } from '@/core/session/profile';
import { checkForUpdate } from '@/core/session/remoteSettings';

/** Asks for what the home page shows of the service's settings and of the customer: at start, and after a page that may have changed it. */
export function bringUpToDate() {
  void checkForUpdate();
  void reloadProfile('customer');
}
