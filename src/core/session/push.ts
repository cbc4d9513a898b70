import { customer } from '../api/client';
import { path } from '../api/path';
import { reportError } from '../device/reports';
import { readSecurePref, writeSecurePref } from '../storage/preferences';
import { readPushId } from './notifications';

/** Keeps the phone's push id, which customers and agents share. */
export async function savePushToken({ ask = false } = {}) {
  const id = await readPushId(ask).catch(reportError);
  if (!id) return;
  writeSecurePref('fire_cus_token', id);
  writeSecurePref('fire_agent_token', id);
}

/** Tells the service where to send this customer's notifications: after each login. */
export async function subscribeToPush() {
  await savePushToken({ ask: true });
  // the service knows a phone without a push id by this word
  await customer.post(path`notification-service/subscribe`, { token: readSecurePref('fire_cus_token') ?? 'null' });
}
