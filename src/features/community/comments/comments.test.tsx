import { act, fireEvent } from '@testing-library/react-native';

import { pushPage } from '@/core/navigation/navigation';
import type { Service } from '../../../../service';
import { communityOf, type Comment } from '../../../../service/features/community/state';
import { time } from '../../../../service/kit';
import {
  goBack,
  held,
  holdBack,
  miss,
  openApp,
  press,
  screen,
  see,
  seePage,
  type,
  waitFor,
} from '../../../../test/app';

const STORE = 'community-post/1/comment/store';

/** Gives post 1 these comments, the earliest first. Person 0 is the user; a text that begins with ">" is a reply. */
const said = (...lines: [by: number, text: string][]) => ({
  given({ service: { people } }: { service: Service }) {
    const post = communityOf(people).posts.find(({ id }) => id === 1)!;
    post.comments = [];
    let answered: Comment | undefined;
    lines.forEach(([by, text], index) => {
      const isReply = text.startsWith('>');
      const comment: Comment = {
        id: index + 1,
        by: people.all[by]!,
        text: text.replace('>', ''),
        at: time(60 - index),
        likers: new Set(),
        answers: isReply ? answered : undefined,
      };
      if (!isReply) answered = comment;
      post.comments.push(comment);
    });
  },
});
const page = ['PostCommentsPage', { postId: '1' }] as [name: 'PostCommentsPage', parameters: { postId: string }];
const written = (label: string) => (screen.getByLabelText(label).props as { value: string }).value;
const chooseInMenu = async (what: string) => {
  await press('Menu');
  await press(what);
};

test('a comment is sent without blanks around it, and shows at once, also below its post; an empty or too long one is not sent', async () => {
  const { service } = await openApp({ page: ['PostDetailPage', { postId: '1' }], ...said([1, 'Is the pump open?']) });
  await press('Is the pump open?');
  await type('Write a comment', ' \n ');
  await press('Send');
  await type('Write a comment', 'x'.repeat(8001));
  await press('Send');
  await see('more than 8000');
  expect(service.received(STORE)).toEqual([]);
  expect(written('Write a comment')).toHaveLength(8001);

  const release = holdBack(service, 'community-post/1/comments');
  await type('Write a comment', ' Yes,\nuntil nine. ');
  await press('Send');
  await see('Yes,\nuntil nine.');
  expect(service.last(STORE).fields).toEqual({ description: 'Yes,\nuntil nine.', comment_id: '0' });
  expect(written('Write a comment')).toBe('');
  await release();
  await goBack();
  await see('2 Comment');
  await see('Yes,\nuntil nine.');
});

test('after a look at the comments, a post shows the new text of its latest comment', async () => {
  const { service } = await openApp({ page: ['PostDetailPage', { postId: '1' }], ...said([1, 'Open until nine']) });
  await press('Open until nine');
  await seePage('PostCommentsPage');
  await see('Open until nine');
  communityOf(service.people).posts.find(({ id }) => id === 1)!.comments[0]!.text = 'Open until ten';
  await goBack();
  await see('Open until ten');
});

test('a comment without a clear answer stays in the field, though an older one has the same text', async () => {
  const { service } = await openApp({ page, ...said([0, 'Thank you'], [1, 'Is the pump open?']) });
  service.answer(STORE, { status: 500, times: 1 });
  await type('Write a comment', 'Thank you');
  await press('Send');
  await see(/^We couldn't tell whether this went through/);
  await press('Take a look');
  await see('Is the pump open?');
  await goBack();
  await act(async () => void pushPage(...page));
  await see('Is the pump open?');
  expect(written('Write a comment')).toBe('Thank you');
  await press('Send');
  await see(/Send it again\?$/);
  await press('Cancel');
  expect(service.received(STORE)).toHaveLength(1);

  await type('Write a comment', '');
  await type('Write a comment', 'Until nine');
  await press('Send');
  await see('Until nine');
  expect(written('Write a comment')).toBe('');
});

test('a comment that was refused after its writer had left the page is still in the field; a stored one is not', async () => {
  const { service } = await openApp(said([1, 'Is the pump open?']));
  const open = () => act(async () => void pushPage(...page));
  for (const [body, left] of [
    [{ result: 0, message: 'Not now' }, 'Until nine'],
    [undefined, ''],
  ] as const) {
    await open();
    await type('Write a comment', 'Until nine');
    const release = holdBack(service, STORE, body);
    await press('Send');
    await goBack();
    await seePage('HomePage');
    await release();
    await open();
    await see('Is the pump open?');
    expect(written('Write a comment')).toBe(left);
    await goBack();
  }
});

test('a comment that is stored after its writer has come back to the page appears there', async () => {
  const { service } = await openApp({ page, ...said([1, 'Is the pump open?']) });
  const { until, release } = held();
  service.answer(STORE, { until, times: 1 });
  await type('Write a comment', 'Until nine');
  await press('Send');
  await goBack();
  await act(async () => void pushPage(...page));
  await see('Is the pump open?');
  await release();
  await see('Until nine');
  expect(written('Write a comment')).toBe('');
});

test('the field is empty after sending, though an iPhone corrects the last word after the press', async () => {
  const { service } = await openApp({ page, ...said([1, 'Is the pump open?']) });
  const release = holdBack(service, STORE);
  await type('Write a comment', 'Until nien');
  await press('Send');
  const field = screen.getByLabelText('Write a comment').props as { onChangeText: (text: string) => void };
  act(() => field.onChangeText('Until nine'));
  await release();
  await see('Until nien');
  expect(written('Write a comment')).toBe('');
});

test('the replies below a comment stay after a look at all of them, and show a new one', async () => {
  const { service } = await openApp({
    page,
    ...said([1, 'Is the pump open?'], [2, '>Closed'], [1, '>Really?'], [2, '>Go and see']),
  });
  const { until, release } = held();
  service.answer('community-post/comment/1/replies', { until, times: 1 });
  await press('View more replies');
  await seePage('CommentRepliesPage');
  const refreshed = holdBack(service, 'community-post/1/comments');
  await goBack();
  await release();
  await see(/Go and see/);
  await see(/Really/);
  await refreshed();

  await press('Reply');
  await see('Closed');
  await type('Write a reply', ' I was there ');
  await press('Send');
  await see('I was there');
  expect(service.last(STORE).fields).toEqual({ description: 'I was there', comment_id: '1' });
  await goBack();
  await see(/I was there/);
});

test('replies can be opened even if none of them came with their comment', async () => {
  const { service } = await openApp(said([1, 'Is the pump open?'], [2, '>Closed']));
  const data = [{ id: '1', description: 'Is the pump open?', remain_reply_count: 1 }];
  service.answer('community-post/1/comments', { body: { result: 1, data } });
  await act(async () => void pushPage(...page));
  await press('View more replies');
  await see('Closed');
});

test('the writer can change and delete a comment; a refusal says why', async () => {
  const { service } = await openApp({ page, ...said([1, 'Is the pump open?'], [0, 'Until nine']) });
  await chooseInMenu('Edit');
  await type('Comment', '');
  await goBack();
  await chooseInMenu('Edit');
  await see('Upload');
  expect(written('Comment')).toBe('Until nine');
  await type('Comment', ' Until ten ');
  await press('Upload');
  await see(' Until ten ');
  expect(service.last('community-post/comment/update/2').fields).toEqual({ description: ' Until ten ' });

  const remove = async () => {
    // a long press is the other way to delete
    await act(async () => void fireEvent(screen.getByText(' Until ten '), 'longPress'));
    await press('Delete');
  };
  service.answer('community-post/comment/delete/2', { body: { result: 0, message: 'Not now' }, times: 1 });
  await remove();
  await see('Not now');
  await see(' Until ten ');
  await remove();
  await miss(' Until ten ');
  await waitFor(() => expect(screen.queryByLabelText('Menu')).toBeNull());
  await see('Is the pump open?');
});

test('a customer who may not comment can still read and like', async () => {
  const { service } = await openApp({
    page,
    given: (before) => {
      said([1, 'Is the pump open?']).given(before);
      before.user.profile = { is_community_comment: false };
    },
  });
  await press('Like');
  await see('People who liked this comment: 1');
  expect(service.received('community-post/comment/like/1')).toHaveLength(1);
  expect(screen.queryByLabelText('Write a comment')).toBeNull();
});

test('while the profile cannot be loaded, a message with a retry is shown in place of the comment field', async () => {
  let works = () => {};
  await openApp({
    page,
    given: (before) => {
      said([1, 'Is the pump open?']).given(before);
      works = before.service.answer('customer/profile', { status: 500 });
    },
  });
  await see('Is the pump open?');
  await see(/^Write a comment: Internal Server Error/);
  works();
  await press('Try again');
  await see('Write a comment');
});
