import type { ReactElement } from 'react';

import { path } from '@/core/api/path';
import { PagedList } from '@/core/ui/loading/PagedList';
import { FriendRequestPage } from '../records';
import { friendships } from '../store';
import { useCommunityList } from '../useCommunityList';
import { FriendButtons } from './FriendButtons';
import type { ListType } from './lists';
import { PersonRow } from './PersonRow';

const people = path`community-post/friends/lists`;

type Props = {
  type: ListType;
  search: string;
  /** Scrolls away above the rows. */
  head?: ReactElement;
};

/** People of one kind, with what can be done about the friendship with each. */
export function PeopleList({ type, search, head }: Props) {
  const list = useCommunityList(friendships, people, FriendRequestPage, {
    query: { type, search: search || undefined },
    keepFresh: true,
  });
  return (
    <PagedList
      list={list}
      header={head}
      renderItem={(person) => (
        <PersonRow person={person}>
          <FriendButtons friend={person} refresh={() => void list.refresh({ quietly: true })} />
        </PersonRow>
      )}
    />
  );
}
