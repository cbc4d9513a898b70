import { loadProfile } from '@/core/session/profile';
import { signIn } from '@/core/session/session';
import { subscribeToPush } from '@/features/notifications/pushId';

/** Signs a customer in. If the token is not usable, it stores nothing and returns false. */
export function enterAsCustomer(phone: string, token: string): boolean {
  if (!signIn('customer', phone, token)) return false;
  void loadProfile('customer');
  void subscribeToPush({ afterLogin: true });
  return true;
}
