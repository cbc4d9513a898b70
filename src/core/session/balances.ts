import { useEffect, useEffectEvent, useState } from 'react';

import type { Sender } from '../api/result';
import { askedForAt, useKnownProfile, useMoneyMovedAt, useProfileMissing } from './profile';

export type Balances = {
  /** An amount as it is shown: nobody sees one that may have changed since. */
  shown: (amount: string) => string;
  /** They were asked for again, and did not come. */
  hasFailed: boolean;
  retry: () => void;
};

const balances = (isOld: boolean, hasFailed: boolean, retry: () => void): Balances => ({
  shown: (amount) => (isOld ? '…' : amount),
  hasFailed: isOld && hasFailed,
  retry,
});

/** For the balances in a profile, on a page that has it from `useProfile`. */
export function useProfileBalances(sender: Sender, reload: () => Promise<void>): Balances {
  const movedAt = useMoneyMovedAt();
  const profile = useKnownProfile(sender);
  const isOld = profile !== undefined && askedForAt(profile) < movedAt;
  return balances(isOld, useProfileMissing(sender), () => void reload());
}

/** For balances that came with something else. Once money has moved, `load` asks for them anew; also for what was on its way then. */
export function useBalances(askedAt: number | undefined, load: () => Promise<unknown>): Balances {
  const movedAt = useMoneyMovedAt();
  const isOld = askedAt !== undefined && askedAt < movedAt;
  const [givenUp, setGivenUp] = useState<number>();
  const ask = () => void load().then(() => setGivenUp(movedAt));
  const begin = useEffectEvent(() => {
    if (isOld) ask();
  });
  useEffect(() => begin(), [movedAt, isOld]);
  return balances(isOld, givenUp === movedAt, () => {
    setGivenUp(undefined);
    ask();
  });
}
