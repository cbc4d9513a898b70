import { useEffect, useEffectEvent } from 'react';

import type { Close } from '@/core/navigation/pages';
import { known } from '@/core/text';
import type { CommunityGroup } from '../records';
import { groups } from '../store';

/** A page's group as it is known by now. When it is deleted the page closes, wherever it lies. */
export function useGroup(given: CommunityGroup, close: Close): CommunityGroup {
  const isGone = groups.useIsGone(known(given.id));
  const leave = useEffectEvent(() => close());
  useEffect(() => {
    if (isGone) leave();
  }, [isGone]);
  return groups.useNewest(given);
}
