import { useEffect, useEffectEvent, useRef } from 'react';

/** Runs each time that this value has become another one, but not for the first. */
export function useWhenChanged(value: unknown, run: () => void) {
  const known = useRef(value);
  const tell = useEffectEvent(run);
  useEffect(() => {
    if (known.current === value) return;
    known.current = value;
    tell();
  }, [value]);
}
