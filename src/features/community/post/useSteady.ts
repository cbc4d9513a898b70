import { useLayoutEffect, useRef } from 'react';

/**
 * The same function for as long as something is shown, which does what was given last. A list gives a card to another
 * post again and again: buttons that are given such a function need not be drawn anew.
 */
export function useSteady<Given extends unknown[]>(act: (...given: Given) => unknown) {
  const latest = useRef(act);
  useLayoutEffect(() => {
    latest.current = act;
  });
  return (...given: Given) => void latest.current(...given);
}
