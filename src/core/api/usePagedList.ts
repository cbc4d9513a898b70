import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Client } from './client';
import type { Query } from './http';
import { pathOfLink, type Path } from './path';
import type { Reader } from './record';
import { loading, type ResultState } from './result';

type PageRecord<Item> = { data: Item[]; links?: { next: string } | undefined; next_page_url?: string | undefined };

type Options<Item> = {
  /** What tells one row from the others. */
  id: (item: Item) => string | number | undefined;
  /**
   * How the service hands out further pages: by the link in each answer, by a link with the number of rows
   * removed since the last answer, or by page number until a page is empty.
   */
  paging?: 'link' | 'countedLink' | 'number';
  query?: Query;
};

/** Where the next page is; nothing when the list has ended. */
type Next = { path: Path; number: number } | undefined;
type More = 'idle' | 'loading' | 'failed';

type Held<Item, Page> = { key: string; result: ResultState<Page>; items: Item[]; next: Next; more: More };

export type PagedListState<Item, Page = unknown> = {
  /** The first page, with what it carries beside its rows. */
  result: ResultState<Page>;
  items: Item[];
  /** What the foot of the list shows. */
  more: More | 'ended';
  refresh: (how?: { quietly?: boolean }) => Promise<void>;
  loadMore: () => void;
  /** Takes a row out that the user has deleted. */
  remove: (item: Item) => void;
  /** Shows the changed row in the place of the old one. */
  replace: (item: Item) => void;
  id: Options<Item>['id'];
};

/** A link to a further page repeats only some of what the list was asked with. */
const missingIn = (path: Path, query: Query = {}): Query => {
  const asked = new URLSearchParams(path.address.split('?')[1]);
  return Object.fromEntries(Object.entries(query).filter(([name]) => !asked.has(name)));
};

/** A list that the service delivers page by page. Answers to older searches and reloads are dropped. */
export function usePagedList<Item, Page extends PageRecord<Item>>(
  client: Client,
  path: Path | undefined,
  page: Reader<Page & PageRecord<Item>>,
  { id, paging = 'link', query }: Options<Item>,
): PagedListState<Item, Page> {
  const key = path ? `${client.sender} ${path.address} ${JSON.stringify(query)}` : '';
  const empty: Held<Item, Page> = { key, result: loading, items: [], next: undefined, more: 'idle' };
  const [state, setHeld] = useState(empty);
  const held = state.key === key ? state : empty;
  const running = useRef<AbortController>(undefined);
  const removed = useRef(0);

  const ask = async (from: Path, number: number) => {
    running.current?.abort();
    const run = new AbortController();
    running.current = run;
    const told = removed.current;
    const beside = paging === 'number' ? { page: number } : paging === 'countedLink' ? { delete_count: told } : {};
    const result = await client.get(from, page, { ...missingIn(from, query), ...beside }, run.signal);
    if (run.signal.aborted) return undefined;
    running.current = undefined;
    // what was removed meanwhile, or told in vain, is told with the next page: else that would leave out as many rows
    if (result.state === 'data') removed.current -= told;
    return result;
  };

  const nextOf = (answer: Page, number: number): Next => {
    if (paging === 'number') return path && answer.data.length > 0 ? { path, number: number + 1 } : undefined;
    const link = pathOfLink(answer.links?.next ?? answer.next_page_url);
    return link && { path: link, number: number + 1 };
  };

  const refresh = async (quietly?: boolean) => {
    if (!path) return;
    if (!quietly) setHeld(empty);
    const result = await ask(path, 1);
    if (!result) return;
    if (result.state === 'data')
      setHeld({ key, result, items: result.data.data, next: nextOf(result.data, 1), more: 'idle' });
    else setHeld({ ...empty, result });
  };

  const loadMore = async () => {
    const { next } = held;
    // a reload that runs would be given up for it
    if (!next || running.current) return;
    setHeld((now) => ({ ...now, more: 'loading' }));
    const result = await ask(next.path, next.number);
    if (!result) return;
    setHeld((now) =>
      result.state === 'data'
        ? { ...now, items: [...now.items, ...result.data.data], next: nextOf(result.data, next.number), more: 'idle' }
        : { ...now, more: 'failed' },
    );
  };

  const begin = useEffectEvent(refresh);
  useEffect(() => {
    void begin(true);
    return () => running.current?.abort();
  }, [key]);

  return {
    result: held.result,
    items: held.items,
    more: held.next ? held.more : 'ended',
    refresh: (how) => refresh(how?.quietly),
    loadMore,
    remove: (item) => {
      removed.current += 1;
      setHeld((now) => ({ ...now, items: now.items.filter((one) => id(one) !== id(item)) }));
    },
    replace: (item) =>
      setHeld((now) => ({ ...now, items: now.items.map((one) => (id(one) === id(item) ? item : one)) })),
    id,
  };
}
