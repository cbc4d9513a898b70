import { act, fireEvent } from '@testing-library/react-native';

import { pushPage } from '@/core/navigation/navigation';
import type { Service } from '../../../../service';
import { communityOf, type Post } from '../../../../service/features/community/state';
import { time } from '../../../../service/kit';
import type { Person } from '../../../../service/people';
import { goBack, miss, openApp, openPages, press, screen, see, seePage, type, waitFor } from '../../../../test/app';
import { useUploads } from '../composer/uploads';

/** One post of the user and one of somebody else. */
const given = {
  given({ service: { people }, user }: { service: Service; user: Person }) {
    const community = communityOf(people);
    const post = (id: number, by: Post['by'], text: string): Post => ({
      ...{ id, by, text, at: time(id), privacy: 'public', media: [], comments: [] },
      ...{ likers: new Set(), savers: new Set(), category: '1' },
    });
    community.posts = [post(1, people.all[1]!, 'Diesel has come'), post(2, user, 'My new truck')];
  },
};
const tab = (name: string) => screen.getByRole('tab', { name });
const choose = (name: string) => act(async () => void fireEvent.press(tab(name)));

test('guests read all four feeds, and what else there is asks them to log in', async () => {
  const { service } = await openApp({ page: ['CommunityHomePage'], as: 'guest', ...given });
  await see('Diesel has come');
  for (const [name, call] of [
    ['Highlights', 'highlights'],
    ['Most liked', 'most-likes'],
    ['Recent', 'recent-posts'],
  ] as const) {
    await choose(name);
    await see('Diesel has come');
    expect(service.received(`community-post/${call}`)).toHaveLength(1);
  }
  for (const name of ['Groups', 'Friends', 'Profile']) {
    await choose(name);
    await see('You need to login');
  }
  await goBack();
  for (const way of ['Search', 'Notifications', 'Create a new post']) {
    await press(way);
    await seePage('CustomerLoginPage', { target: 'community' });
    await goBack();
  }
});

test('back leads to the feed, to its top and out; the community opens again where it was left', async () => {
  await openApp({ page: ['CommunityHomePage'], ...given });
  await see('Diesel has come');
  await choose('Friends');
  await goBack();
  await see('Diesel has come');

  const scrollTo = (y: number) =>
    act(async () =>
      fireEvent.scroll(screen.getByText('Diesel has come'), { nativeEvent: { contentOffset: { x: 0, y } } }),
    );
  await scrollTo(400);
  await goBack();
  expect(openPages()).toHaveLength(2);
  await scrollTo(0);
  await choose('Highlights');
  await goBack();
  expect(openPages()).toHaveLength(1);

  await act(async () => void pushPage('CommunityHomePage'));
  await waitFor(() => screen.getByRole('tab', { name: 'Highlights', selected: true }));
});

test('new posts stand on top when the reader comes back, and once an own one has got there', async () => {
  const { service, user } = await openApp({ page: ['CommunityHomePage', { postId: '1' }], ...given });
  await seePage('PostDetailPage', { postId: '1' });
  const { posts } = communityOf(service.people);
  const write = (id: number, text: string) => posts.unshift({ ...posts.at(-1)!, id, by: user, text });
  write(3, 'Written meanwhile');
  await goBack();
  await see('Written meanwhile');
  write(4, 'Just uploaded');
  await act(async () => useUploads.setState({ done: 1 }));
  await see('Just uploaded');
});

test('posts are searched for once something is typed', async () => {
  const { service } = await openApp({ page: ['CommunitySearchPage'], ...given });
  await see('No data');
  await press('Search');
  await act(async () => void fireEvent(screen.getByLabelText('Search'), 'submitEditing'));
  await see('Type something to search');
  expect(service.received('community-post/list')).toHaveLength(0);
  await type('Search', 'truck');
  await see('My new truck');
  expect(service.last('community-post/list').query).toMatchObject({ search: 'truck' });
  await miss('Diesel has come');
});

test('one finds what one has posted and saved, and who earns with it, by day and by status', async () => {
  const { service } = await openApp({
    page: ['CommunityPageScreen'],
    given: (before) => {
      given.given(before);
      before.user.profile = { ...before.user.profile, is_post_category_admin: true };
    },
  });
  await see('My new truck');
  await miss('Diesel has come');
  await choose('Saved posts');
  await see('No data');
  await choose('Content earnings');
  await see('Total content earnings 500 kyat');
  const asked = () => {
    const { status, date } = service.last('community-post/post-fee-reward').query;
    return { status, date };
  };
  expect(asked()).toEqual({ status: '1' });
  await press('Status: Approve');
  await press('Paid');
  await waitFor(() => expect(asked()).toEqual({ status: '2', date: '' }));
  await press('Date: All');
  await press('OK');
  await waitFor(() => expect(asked()).toEqual({ status: '2', date: expect.stringMatching(/^\d{4}-\d\d-\d\d$/) }));
  await press('Clear');
  await waitFor(() => expect(asked()).toEqual({ status: '2' }));
});
