import { createContext, useContext, useEffect, useEffectEvent } from 'react';

/** A list gives it to its rows, to be told when one of them is in use, and when no longer. */
export const RowInUse = createContext<(isInUse: boolean) => void>(() => undefined);

/** While `active`, somebody watches or reads something in this row: what is new would push it away, and waits. */
export function useRowInUse(active: boolean) {
  const tell = useEffectEvent(useContext(RowInUse));
  useEffect(() => {
    if (!active) return;
    tell(true);
    return () => tell(false);
  }, [active]);
}
