import { FlashList } from '@shopify/flash-list';
import { act, fireEvent } from '@testing-library/react-native';

import { settings } from '@/core/settings';
import type { Service } from '../../../../service';
import { communityOf } from '../../../../service/features/community/state';
import {
  goBack,
  holdBack,
  miss,
  openApp,
  openPages,
  press,
  screen,
  see,
  seePage,
  type,
  waitFor,
} from '../../../../test/app';

/** The friendships and requests: who has asked whom, by their index among the registered people. The user is 0. */
const friends = (...friendships: [from: number, to: number, accepted?: true][]) => ({
  given({ service: { people } }: { service: Service }) {
    const community = communityOf(people);
    community.members = [];
    community.friendships = friendships.map(([from, to, accepted = false]) => ({
      from: people.all[from]!,
      to: people.all[to]!,
      accepted,
    }));
  },
});
const buttons = (label: string) => screen.queryAllByText(label);
const pressAll = (label: string) => act(async () => buttons(label).forEach((button) => fireEvent.press(button)));

test('two requests can be accepted at the same time, and each row changes with its own answer', async () => {
  const { service } = await openApp({ page: ['FriendListPage', { type: '4' }], ...friends([1, 0], [2, 0]) });
  await see('Zaw Lin Htet');
  const [first, second] = [1, 2].map(() => holdBack(service, 'community-post/friends/accept'));
  await pressAll('Accept');
  await second!();
  await waitFor(() => expect(buttons('Unfriend')).toHaveLength(1));
  expect(buttons('Reject')).toHaveLength(1);
  await first!();
  await waitFor(() => expect(buttons('Unfriend')).toHaveLength(2));
  expect(service.received('community-post/friends/accept').map(({ fields }) => fields)).toEqual([
    { friend_id: '2' },
    { friend_id: '3' },
  ]);
  expect(service.received('community-post/friends/lists')).toHaveLength(1);
});

test('accepted requests stay in the list, and its further pages leave nobody out', async () => {
  const { service } = await openApp({
    page: ['FriendListPage', { type: '4' }],
    given: ({ service: { people }, user }) => {
      const community = communityOf(people);
      community.friendships = community.members.map((from) => ({ from, to: user, accepted: false }));
    },
  });
  await see('Su Myat Noe');
  await pressAll('Accept');
  await waitFor(() => expect(buttons('Accept')).toHaveLength(0));
  const people = () => screen.UNSAFE_getByType(FlashList).props.data as unknown[];
  const { members } = communityOf(service.people);
  await waitFor(async () => {
    await act(async () => screen.UNSAFE_getByType(FlashList).props.onEndReached());
    expect(people()).toHaveLength(members.length);
  });
});

test('"Unfriend" asks first, and after a refusal the list shows the present state', async () => {
  const { service } = await openApp({ page: ['FriendListPage', { type: '2' }], ...friends([0, 1, true]) });
  await press('Unfriend');
  await see('Do you want to remove this friend?');
  await press('Cancel');
  expect(service.received('community-post/friends/unfriend')).toEqual([]);

  // the friend has ended the friendship meanwhile
  communityOf(service.people).friendships = [];
  await press('Unfriend');
  await see('Do you want to remove this friend?');
  await act(async () => void fireEvent.press(buttons('Unfriend').at(-1)!));
  await see('This has changed meanwhile. Please look again.');
  await miss('Khin Mar Lar');
});

test('a profile that was opened by a link can be reloaded, sends a request, and leads back home', async () => {
  const { service } = await openApp({
    link: `tovalin://${settings.linkHost}?type=community_notification_friend_request&id=2&customer_type=1`,
    given: (before) => {
      friends().given(before);
      before.service.answer('community-post/user-posts/1/2', { status: 500, times: 1 });
    },
  });
  await press('Try Again');
  await press('Add friend');
  await press('Cancel request');
  await see('Add friend');
  expect(service.last('community-post/friends/add').fields).toEqual({ friend_id: '2', type: '1' });
  expect(openPages()).toHaveLength(2);
  await goBack();
  await seePage('HomePage');
});

test('a search that was typed right before a change of the tab begins when the tab shows again', async () => {
  const { service } = await openApp({ page: ['CommunityHomePage'], ...friends() });
  const choose = (name: string) => act(async () => void fireEvent.press(screen.getByRole('tab', { name })));
  await choose('Friends');
  await see('Zaw Lin Htet');
  await type('Search', 'khin');
  await choose('Home');
  await choose('Friends');
  await miss('Zaw Lin Htet');
  await see('Khin Mar Lar');
  expect(service.last('community-post/friends/lists').query.search).toBe('khin');
});

test('a search begins a second after the last letter, and stays after a look at a profile', async () => {
  const { service } = await openApp({ page: ['FriendListPage', { type: '3' }], ...friends() });
  await see('Zaw Lin Htet');
  const searched = () => service.received('community-post/friends/lists').map(({ query }) => query.search);
  for (const words of ['k', 'kh', 'khi']) await type('Search', words);
  expect(searched()).toEqual([undefined]);
  await waitFor(() => expect(searched()).toEqual([undefined, 'khi']));
  await press('Khin Mar Lar');
  await seePage('UserProfilePage', { customerId: '2', customerType: '1' });
  await see('Add friend');
  await goBack();
  await waitFor(() => expect(searched()).toEqual([undefined, 'khi', 'khi']));
  await miss('Zaw Lin Htet');
});
