import { pushPage } from '@/core/navigation/navigation';
import { askToLogin } from '@/core/session/login';
import { isSignedIn } from '@/core/session/session';
import type { CommunityPost } from '../records';

export const logIn = () => void pushPage('CustomerLoginPage', { target: 'community' });

/** Runs `act` for a signed-in user. Guests are asked to log in. */
export function membersOnly(
  { id }: Pick<CommunityPost, 'id'>,
  act: () => unknown,
  target: 'community' | 'community-detail-page' = 'community',
) {
  if (isSignedIn()) void act();
  else void askToLogin({ target, pendingItem: id });
}
