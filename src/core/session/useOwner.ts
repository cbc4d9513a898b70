import { useState } from 'react';

import type { Sender } from '../api/result';
import { useLogoutCount, useToken } from './session';

/**
 * Whose answers are shown here. It changes when somebody signs in after another one: what was loaded until then is not
 * theirs. So it does when somebody logs out. An expired sign-in changes nothing, nor does a guest's login: what is shown
 * stays beneath the login page.
 */
export function useOwner(sender: Sender): string {
  const logouts = useLogoutCount(sender);
  const token = useToken(sender);
  const [owner, setOwner] = useState({ token, number: 0 });
  if (token && token !== owner.token) setOwner({ token, number: owner.token ? owner.number + 1 : owner.number });
  return `${owner.number}.${logouts}`;
}
