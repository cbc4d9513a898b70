import { useEffect, useReducer, useRef } from 'react';

/**
 * Runs `onPress` after the next render. A busy phone hands over a typed digit and the press after it together, before
 * React has rendered the digit: without the wait, a form or a search would be sent without it.
 */
export function useAfterRender(onPress: () => void) {
  const isPressed = useRef(false);
  const [, render] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!isPressed.current) return;
    isPressed.current = false;
    onPress();
  });
  return () => {
    isPressed.current = true;
    render();
  };
}
