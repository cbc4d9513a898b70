import { useState } from 'react';

import type { Sender } from '../api/result';
import { useToken } from './session';

/**
 * Whose answers are shown here. It changes when somebody signs in after another one: what was loaded until then is not
 * theirs. Signing out changes nothing, nor does a guest's login: what is shown stays beneath the login page.
 */
export function useOwner(sender: Sender): number {
  const token = useToken(sender);
  const [owner, setOwner] = useState({ token, number: 0 });
  if (token && token !== owner.token) setOwner({ token, number: owner.token ? owner.number + 1 : owner.number });
  return owner.number;
}
