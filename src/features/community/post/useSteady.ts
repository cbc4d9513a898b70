import { useLayoutEffect, useRef } from 'react';

/**
 * Returns a function that stays the same while its component is mounted, and always calls the latest `act`. When a list
 * reuses a card for another post, buttons with such a function need not rerender.
 */
export function useSteady<Given extends unknown[]>(act: (...given: Given) => unknown) {
  const latest = useRef(act);
  useLayoutEffect(() => {
    latest.current = act;
  });
  return (...given: Given) => void latest.current(...given);
}
