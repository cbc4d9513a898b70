import type { IconName } from '../icons';
import { choose } from './choose';

export type MenuEntry = { icon: IconName; label: string; run: () => unknown };

/** Offers what can be done with something, and does what is chosen. */
export async function showMenu(title: string, entries: MenuEntry[]) {
  const entry = await choose({ title, items: entries, label: ({ label }) => label, icon: ({ icon }) => icon });
  await entry?.run();
}
