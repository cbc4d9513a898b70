import { useEffect } from 'react';

import type { Sender } from '../api/result';
import { handleResponseTarget, loginAskedFor } from './targets';
import { useProfile } from './useProfile';

/** For a page that shows no profile: whoever must do something first is told all the same. */
export function useSignInCheck(sender: Sender) {
  const { result } = useProfile(sender, { tellsErrors: false });
  useEffect(() => {
    if (result.state === 'refused' && !loginAskedFor(result.target)) handleResponseTarget(result);
  }, [result]);
}
