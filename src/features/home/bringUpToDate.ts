import { checkForUpdate } from '@/core/api/remoteSettings';
import { reloadProfile } from '@/core/session/profile';

/** Asks for what the home page shows of the service's settings and of the customer: at start, and after a page that may have changed it. */
export function bringUpToDate() {
  void checkForUpdate();
  void reloadProfile('customer');
}
