import { loadProfile } from '@/core/session/profile';
import { signIn } from '@/core/session/session';
import { subscribeToPush } from '@/features/notifications/pushId';

/** Signs a customer in with the token of a good answer. False, and nothing stored, when it is not usable. */
export function enterAsCustomer(phone: string, token: string): boolean {
  if (!signIn('customer', phone, token)) return false;
  void loadProfile('customer');
  void subscribeToPush({ afterLogin: true });
  return true;
}
