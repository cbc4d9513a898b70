import { clients } from '@/core/api/client';
import type { Path } from '@/core/api/path';
import type { Sender } from '@/core/api/result';
import { reloadProfile } from '@/core/session/profile';

/** Marks or deletes. The unread counts follow, also when the user has left the list before the answer. */
export async function sendChange(sender: Sender, change: Path) {
  const outcome = await clients[sender].command(change);
  void reloadProfile(sender);
  return outcome;
}
