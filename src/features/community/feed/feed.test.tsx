import { act, fireEvent } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';

import { pushPage } from '@/core/navigation/navigation';
import type { Service } from '../../../../service';
import { communityOf, type Post } from '../../../../service/features/community/state';
import { time } from '../../../../service/kit';
import type { Person } from '../../../../service/people';
import {
  goBack,
  miss,
  openApp,
  openPages,
  passTime,
  press,
  screen,
  see,
  seePage,
  type,
  waitFor,
} from '../../../../test/app';
import { useUploads } from '../composer/uploads';

// this call never ends, so each clip stays in the state in which it waits for the player
jest.mock('expo-audio', () => ({ setAudioModeAsync: () => new Promise(() => undefined) }));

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
const scrollTo = (y: number) =>
  act(async () =>
    fireEvent.scroll(screen.getByText('Create a new post'), { nativeEvent: { contentOffset: { x: 0, y } } }),
  );
const choose = (name: string) => act(async () => void fireEvent.press(tab(name)));

test('guests can read all four feeds; everything else asks them to log in', async () => {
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

test('back leads to the feed, then to its top, then out; the community opens again on the tab that was left', async () => {
  await openApp({ page: ['CommunityHomePage'], ...given });
  await see('Diesel has come');
  await choose('Friends');
  await goBack();
  await see('Diesel has come');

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

test('the feed reloads when the reader comes back, and after an own post was uploaded', async () => {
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

test('the feed does not reload by itself while a text is unfolded or a player is open, except for own posts', async () => {
  const { service, user } = await openApp({
    page: ['CommunityHomePage'],
    given({ service: { people, answer } }) {
      const community = communityOf(people);
      const film = community.posts.find(({ media }) => media.map(({ kind }) => kind).join() === 'video')!;
      community.posts = [{ ...film, text: 'Diesel has come. '.repeat(40) }];
      answer('video-player/*', { body: { request: { files: { progressive: [] } } } });
    },
  });
  const { posts } = communityOf(service.people);
  const write = (text: string) =>
    posts.unshift({ ...posts.at(-1)!, id: 1000 + posts.length, by: user, text, media: [] });
  const comeBackTo = async (text: string) => {
    write(text);
    const asked = service.received('community-post/list').length;
    await act(async () => void pushPage('ComingSoonPage'));
    await goBack();
    await waitFor(() => expect(service.received('community-post/list').length).toBeGreaterThan(asked));
    await passTime(1);
    expect(screen.queryByText(text)).toBeNull();
  };
  await press('Show More');
  await comeBackTo('The first one');
  await press('...Show Less');
  await see('The first one');

  await press('Play');
  await see('Refresh');
  await comeBackTo('The second one');
  await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  await see('The second one');
  write('Just uploaded');
  await act(async () => useUploads.setState({ done: 1 }));
  await see('Just uploaded');
  await see('Refresh');
  // a user who has scrolled down would not see the new post: it waits until the video in use has ended
  await scrollTo(300);
  write('Uploaded later');
  await act(async () => useUploads.setState({ done: 2 }));
  await passTime(1);
  expect(screen.queryByText('Uploaded later')).toBeNull();
  await scrollTo(0);

  // a page that has closed sends no request: its failure would be shown to the next user
  await comeBackTo('The last one');
  const asked = service.received('community-post/list').length;
  await goBack();
  await passTime(1);
  expect(service.received('community-post/list')).toHaveLength(asked);
});

test.each(['clip', 'video'])(
  'a recycled card does not keep the unfolded text or the player of its last post (%s)',
  async (kind) => {
    await openApp({
      page: ['CommunityHomePage'],
      given({ service: { people, answer } }) {
        const community = communityOf(people);
        const model = community.posts.find(({ media }) => media.map((medium) => medium.kind).join() === kind)!;
        const text = 'Diesel has come. '.repeat(40);
        // only their ids differ
        community.posts = Array.from({ length: 40 }, (_, index) => {
          const id = index + 1;
          return { ...model, id, text, comments: [{ id, by: model.by, text, at: model.at, likers: new Set() }] };
        });
        answer('video-player/*', { body: { request: { files: { progressive: [] } } } });
      },
    });
    await waitFor(() => expect(screen.queryAllByText('Show More').length).toBeGreaterThan(2));
    const pressFirst = ([first]: ReturnType<typeof screen.getAllByText>) =>
      act(async () => void fireEvent.press(first!));
    await pressFirst(screen.getAllByText('Show More'));
    await pressFirst(screen.getAllByText('Show More'));
    await pressFirst(screen.getAllByLabelText('Play'));
    /** The number of unfolded texts and of cards that play. */
    const used = () => [
      screen.queryAllByText('...Show Less').length,
      screen.getAllByLabelText('Menu').length - screen.queryAllByLabelText('Play').length,
    ];
    expect(used()).toEqual([2, 1]);

    const nativeEvent = {
      contentOffset: { x: 0, y: 2000 },
      contentSize: { width: 400, height: 4000 },
      layoutMeasurement: { width: 400, height: 900 },
    };
    await act(async () => fireEvent.scroll(screen.getAllByText('Show More')[0]!, { nativeEvent }));
    expect(used()).toEqual([0, 0]);
  },
);

test('an empty search for posts sends nothing', async () => {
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

test('the own page has own posts, saved posts, and the earnings by day and by status', async () => {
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

test('after a post was removed from the saved ones, the next page is requested so that no post is missing', async () => {
  const call = 'community-post/save-posts';
  const { service } = await openApp({
    page: ['CommunityPageScreen'],
    given: (before) => {
      given.given(before);
      const data = [{ id: '1', description: 'Diesel has come', save_status: true }];
      const links = { next: `http://elsewhere.example/api/v1/${call}?page=2` };
      before.service.answer(call, { status: 500 });
      before.service.answer(call, { body: { result: 1, data, links }, times: 1 });
    },
  });
  await choose('Saved posts');
  await see('Diesel has come');
  await press('Save');
  await waitFor(() => expect(service.received('community-post/unsave-post/1')).toHaveLength(1));
  await press('Try again');
  await waitFor(() => expect(service.last(call).query).toMatchObject({ page: '2', delete_count: '1' }));
});
