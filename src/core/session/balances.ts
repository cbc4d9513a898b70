import { useEffect, useEffectEvent } from 'react';

import type { Reload, Sender } from '../api/result';
import { askedForAt, useKnownProfile, useMissedAt, useMoneyMovedAt } from './profile';

/** What balances come with. */
type Load = {
  /** When that which is shown was asked for; nothing while there is none. */
  askedAt?: number | undefined;
  /** When it was last asked for in vain. */
  missedAt?: number | undefined;
  reload: Reload;
};

export type Balances = {
  /** An amount as it is shown: once money has moved from this phone, nobody sees one of before. */
  shown: (amount: string) => string;
  /** What to say of them when they were asked for anew and did not come. */
  notice: 'balance_unread' | 'balance_old' | undefined;
  reload: Reload;
};

function balancesOf({ askedAt = Infinity, missedAt = 0, reload }: Load, movedAt: number): Balances {
  const isHidden = askedAt < movedAt;
  const isMissing = missedAt > askedAt && missedAt >= movedAt;
  return {
    shown: (amount) => (isHidden ? '…' : amount),
    notice: isMissing ? (isHidden ? 'balance_unread' : 'balance_old') : undefined,
    reload,
  };
}

/** For the balances in a profile, on a page that has it from `useProfile`. */
export function useProfileBalances(sender: Sender, reload: Reload): Balances {
  const profile = useKnownProfile(sender);
  const missedAt = useMissedAt(sender);
  return balancesOf({ askedAt: profile && askedForAt(profile), missedAt, reload }, useMoneyMovedAt());
}

/** For balances that came with something else. Once money has moved, they are asked for anew; also what was on its way then. */
export function useBalances(load: Load): Balances {
  const movedAt = useMoneyMovedAt();
  const isOld = load.askedAt !== undefined && load.askedAt < movedAt;
  const begin = useEffectEvent(() => {
    if (isOld) void load.reload({ quietly: true });
  });
  useEffect(() => begin(), [movedAt, isOld]);
  return balancesOf(load, movedAt);
}
