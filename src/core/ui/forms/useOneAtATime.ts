import { useRef } from 'react';

/** For a press that opens something. The second tap of two may come before that lies over the field, and opens nothing. */
export function useOneAtATime(open: () => unknown) {
  const isOpen = useRef(false);
  return () => {
    if (isOpen.current) return;
    isOpen.current = true;
    void Promise.resolve(open()).finally(() => {
      isOpen.current = false;
    });
  };
}
