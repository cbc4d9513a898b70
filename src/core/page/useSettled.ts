import { useEffect, useEffectEvent } from 'react';

import { settle, type Subject } from '../session/unanswered';

/**
 * For a list that shows what was stored, with the time it was asked for: whoever sends the like of `shown` once more
 * is no longer asked. A list that a search has narrowed may leave out what somebody looks for, so it shows nothing.
 */
export function useSettled(shown: Subject | undefined, askedAt: number | undefined) {
  const settleShown = useEffectEvent(() => {
    if (shown) settle(shown, askedAt);
  });
  useEffect(() => {
    if (askedAt) settleShown();
  }, [askedAt]);
}
