import { create } from 'zustand';

import { readSecurePref, writeSecurePref } from '../storage/preferences';
import type { CustomerProfile } from './records';
import { whenPersonLeaves } from './session';

/** Whether the customer is being greeted: once on each birthday, until the greeting is closed. */
export const useBirthday = create<{ greeted: boolean }>(() => ({ greeted: false }));

export const endGreeting = () => useBirthday.setState({ greeted: false });

whenPersonLeaves((sender) => {
  if (sender === 'customer') endGreeting();
});

/** Call it with each profile that the service gives. On the same day, a closed greeting does not open again. */
export function greetOnBirthday({ is_birthday }: CustomerProfile) {
  const isToday = is_birthday === '1';
  if (!isToday) endGreeting();
  else if (readSecurePref('birthday') !== '1') useBirthday.setState({ greeted: true });
  writeSecurePref('birthday', isToday ? '1' : '0');
}
