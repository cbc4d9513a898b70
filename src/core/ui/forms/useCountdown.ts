import { useEffect, useState } from 'react';

import { writeDuration } from '../../date';
import { timeNow } from '../../timeNow';

const SECOND = 1000;
const USUAL = 45;

/** Counts the seconds until the user may ask again, such as for a new code. Time in the background counts, too. */
export function useCountdown(seconds: string | number | undefined) {
  const whole = /^\d+$/.test(String(seconds)) ? Number(seconds) : USUAL;
  const [end, setEnd] = useState(() => timeNow() + whole * SECOND);
  const [left, setLeft] = useState(whole);
  useEffect(() => {
    const timer = setInterval(() => {
      const now = Math.max(0, Math.ceil((end - timeNow()) / SECOND));
      setLeft(now);
      if (now === 0) clearInterval(timer);
    }, SECOND);
    return () => clearInterval(timer);
  }, [end]);
  return {
    left,
    // no minutes while two digits are enough for the seconds
    text: left < 100 ? `00:${String(left).padStart(2, '0')}` : writeDuration(left),
    restart: () => {
      setLeft(whole);
      setEnd(timeNow() + whole * SECOND);
    },
  };
}
