import { settle } from '@/core/session/unanswered';
import { known } from '@/core/text';
import type { CommunityPost } from '../records';
import { posts } from '../store';
import { dropDraft, isOnItsWay, mayBeThere, subjectOf, useDrafts, type Draft } from './drafts';

const hasWordsOf = (draft: Draft) => (post: CommunityPost) =>
  known(post.description).trim() === draft.description.trim();

/** Those that are no proof that this draft has got there. */
export const alikeBefore = (draft: Draft) =>
  Object.values(posts.kept.now())
    .map(({ item }) => item)
    .filter(hasWordsOf(draft))
    .map(posts.id);

/** Whether this post is what the draft has become. */
const isFrom = (draft: Draft) => (listed: CommunityPost) =>
  (draft.post ? listed.id === draft.post.id : !draft.alike.includes(posts.id(listed))) &&
  hasWordsOf(draft)(listed) &&
  listed.photos.length >= draft.photos.length &&
  listed.videos.length >= draft.videos.length;

/** For the writer's own posts, as the service has listed them: a draft without an answer goes once its post is there. */
export function dropArrived(listed: CommunityPost[], askedAt: number) {
  for (const draft of useDrafts.getState().drafts) {
    if (isOnItsWay(draft.id) || !mayBeThere(draft) || !listed.some(isFrom(draft))) continue;
    settle(subjectOf(draft), askedAt);
    if (!mayBeThere(draft)) dropDraft(draft.id);
  }
}
