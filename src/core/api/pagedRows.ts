import type { FlashListRef } from '@shopify/flash-list';

import type { Query } from './http';
import type { Path } from './path';

/** What tells one row from the others; a row where it is missing or empty is like no other. */
export type Id<Item> = (item: Item) => string | number | undefined;

/** A link to a further page repeats only some of what the list was asked with. */
export const missingIn = (page: Path, query: Query = {}): Query => {
  const asked = new URLSearchParams(page.address.split('?')[1]);
  return Object.fromEntries(Object.entries(query).filter(([name]) => !asked.has(name)));
};

/** Adds a page to the rows. A row that has moved between two pages is shown once, as it is now. */
export function join<Item>(rows: Item[], page: Item[], id: Id<Item>): Item[] {
  const joined = [...rows];
  const places = new Map(rows.map((row, place) => [id(row), place]));
  for (const row of page) {
    const key = id(row);
    const place = key ? places.get(key) : undefined;
    if (place === undefined) places.set(key, joined.push(row) - 1);
    else joined[place] = row;
  }
  return joined;
}

/** What shows the rows, as far as a reload must know it. */
type View = Pick<FlashListRef<unknown>, 'computeVisibleIndices' | 'getAbsoluteLastScrollOffset' | 'getFirstItemOffset'>;

export const lastSeen = (view: View | null) => view?.computeVisibleIndices().endIndex ?? 0;

/** Whether the reader sees where the rows begin: there new ones are shown, further down they must not move the others. */
export const isAtTop = (view: View | null) => !view || view.getAbsoluteLastScrollOffset() <= view.getFirstItemOffset();

/** Whether rows that were asked for anew reach as far down as the reader sees, and can take the place of the old ones. */
export function reach<Item>(rows: Item[], old: Item[], view: View | null, id: Id<Item>): boolean {
  if (isAtTop(view)) return rows.length > Math.max(lastSeen(view), 0);
  const known = new Set(old.map(id));
  const added = rows.findIndex((row) => known.has(id(row)));
  if (added < 0 || rows.length <= lastSeen(view) + added) return false;
  // the view looks for the row that it must keep in place only when the number of rows has changed
  return rows.length !== old.length || rows.every((row, place) => id(row) === id(old[place]!));
}
