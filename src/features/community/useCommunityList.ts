import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';

import { customer } from '@/core/api/client';
import type { Query } from '@/core/api/http';
import type { Path } from '@/core/api/path';
import type { Reader } from '@/core/api/record';
import { usePagedList } from '@/core/api/usePagedList';
import type { Shelf } from './store';

type Source<Item> = Pick<Shelf<Item>, 'id' | 'keep' | 'gone'>;
type PageRecord<Item> = { data: Item[]; links?: { next: string } | undefined };
type Options<Page> = {
  query?: Query;
  /** Asks again, quietly, each time the page comes back into view. */
  keepFresh?: boolean;
  /** For what an answer tells beside its rows. */
  onAnswer?: (page: Page, askedAt: number) => void;
};

/** A list whose rows stand in the community's store: useCommunityList(posts, path`community-post/list`, CommunityPostPage) */
export function useCommunityList<Item, Page extends PageRecord<Item>>(
  shelf: Source<Item>,
  path: Path | undefined,
  page: Reader<Page & PageRecord<Item>>,
  { query, keepFresh, onAnswer }: Options<Page> = {},
) {
  const list = usePagedList(customer, path, page, {
    id: shelf.id,
    paging: 'countedLink',
    query,
    keepFresh,
    onAnswer: (answer, askedAt) => {
      shelf.keep(answer.data, askedAt);
      onAnswer?.(answer, askedAt);
    },
  });
  const deleted = useSyncExternalStore(shelf.gone.follow, shelf.gone.now);
  const gone = list.items.filter((item) => deleted[shelf.id(item)]);
  // the list counts them, and tells the service with the next page
  const removeGone = useEffectEvent(() => gone.forEach(list.remove));
  const count = gone.length;
  useEffect(() => {
    if (count > 0) removeGone();
  }, [count]);
  return list;
}
