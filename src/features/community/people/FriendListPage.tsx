import { useState, type ReactElement } from 'react';

import { path } from '@/core/api/path';
import type { TextKey } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { plainPhone } from '@/core/phone';
import { FriendRequestPage } from '../records';
import { SearchedListPage } from '../SearchedListPage';
import { friendships } from '../store';
import { useCommunityList } from '../useCommunityList';
import { Ways } from '../Ways';
import { FriendButtons } from './FriendButtons';
import { PersonRow } from './PersonRow';

const ownLists = {
  '2': { title: 'friends' },
  '3': { title: 'suggestion' },
  '4': { title: 'friend_request' },
  '5': { title: 'requested_friend' },
} as const;
const ways = (['2', '3', '4', '5'] as const).map((type) => ({
  label: ownLists[type].title,
  open: () => pushPage('FriendListPage', { type }),
}));

type Kind = { title: TextKey; top?: ReactElement; /** Stands over the people. */ heading?: TextKey };

/** The lists of people, by what the service calls them. */
const kinds = {
  '1': { title: 'friend', top: <Ways ways={ways} />, heading: 'all_customers' },
  ...ownLists,
} satisfies Record<string, Kind>;

/** People of one kind, with what can be done about the friendship with each. */
export default function FriendListPage({ type }: { type: keyof typeof kinds }) {
  const [search, setSearch] = useState('');
  const list = useCommunityList(friendships, path`community-post/friends/lists`, FriendRequestPage, {
    query: search ? { type, search } : { type },
    keepFresh: true,
  });
  const kind: Kind = kinds[type];
  return (
    <SearchedListPage
      {...kind}
      onSearch={(words) => setSearch(plainPhone(words))}
      list={list}
      renderItem={(person) => (
        <PersonRow person={person}>
          <FriendButtons friend={person} refresh={() => void list.refresh({ quietly: true })} />
        </PersonRow>
      )}
    />
  );
}
