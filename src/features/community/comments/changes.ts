import { customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import { showColoredSnackBar } from '@/core/ui/dialogs/snackBar';
import { CommentResponse, PostDetailResponse, type AnyComment } from '../records';
import { comments, posts } from '../store';

const LONGEST = 8000;

/** Whether this can be sent; its writer is told when it is too long. */
export function isReady(text: string) {
  if (text.length > LONGEST) showColoredSnackBar(`more than ${LONGEST}`, 'danger');
  return text.length <= LONGEST && text.trim() !== '';
}

const placeFor = (postId: string) => path`community-post/${postId}/comment/store`;
const textOf = (id = '') => path`community-post/comment/update/${id}`;
const deletionOf = (id = '') => path`community-post/comment/delete/${id}`;
const postOf = (id = '') => path`community-post/detail/${id}`;

/** The post says how many comments it has, and which is the latest. */
async function updatePost(id: string | undefined) {
  const askedAt = Date.now();
  const outcome = await customer.get(postOf(id), PostDetailResponse);
  if (outcome.state === 'data') posts.keep([outcome.data.data], askedAt);
}

/** Stores a reply to the comment `answers`, or with "0" a comment on the post itself. */
export async function storeComment(postId: string, answers: string, text: string) {
  const form = { description: text.trim(), comment_id: answers };
  const outcome = await customer.post(placeFor(postId), form, { reader: CommentResponse });
  if (outcome.state === 'data') void updatePost(postId);
  return outcome;
}

export async function editComment({ id }: AnyComment, description: string) {
  const outcome = await customer.post(textOf(id), { description }, { reader: CommentResponse });
  if (outcome.state === 'data') comments.keep([outcome.data.data]);
  return outcome;
}

export async function deleteComment(comment: AnyComment) {
  const outcome = await customer.post(deletionOf(comment.id), {});
  // an earlier try may have been carried out, though its answer was lost
  if (outcome.state === 'data' || (outcome.state === 'error' && outcome.error === 'not_found')) {
    comments.drop(comment);
    void updatePost(comment.community_post_id);
  }
  return outcome;
}
