import type { IconName } from '../icons';
import { choose } from './choose';

export type MenuEntry = { icon: IconName; label: string; run: () => unknown };

/** Shows the entries as a menu and runs the chosen one. */
export async function showMenu(title: string, entries: MenuEntry[]) {
  const entry = await choose({ title, items: entries, label: ({ label }) => label, icon: ({ icon }) => icon });
  await entry?.run();
}
