import { customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import { showColoredSnackBar } from '@/core/ui/dialogs/snackBar';
import { change, deleteFrom, refreshPost } from '../changing';
import { CommentResponse, type AnyComment } from '../records';
import { comments } from '../store';

const LONGEST = 8000;

/** Whether this can be sent; its writer is told when it is too long. */
export function isReady(text: string) {
  if (text.length > LONGEST) showColoredSnackBar(`more than ${LONGEST}`, 'danger');
  return text.length <= LONGEST && text.trim() !== '';
}

const placeFor = (postId: string) => path`community-post/${postId}/comment/store`;
const textOf = (id = '') => path`community-post/comment/update/${id}`;
const deletionOf = (id = '') => path`community-post/comment/delete/${id}`;

/** Stores a reply to the comment `answers`, or with "0" a comment on the post itself. */
export async function storeComment(postId: string, answers: string, text: string) {
  const form = { description: text.trim(), comment_id: answers };
  const outcome = await customer.post(placeFor(postId), form, { reader: CommentResponse });
  // the post says how many comments it has, and which is the latest
  if (outcome.state === 'data') void refreshPost(postId);
  return outcome;
}

export const editComment = ({ id }: AnyComment, description: string) =>
  change(comments, textOf(id), { description }, CommentResponse);

export async function deleteComment(comment: AnyComment) {
  const outcome = await deleteFrom(comments, comment, deletionOf(comment.id));
  if (!outcome || outcome.state === 'data') void refreshPost(comment.community_post_id);
  return outcome;
}
