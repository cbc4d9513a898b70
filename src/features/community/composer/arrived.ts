import { readDate } from '@/core/date';
import { known } from '@/core/text';
import type { CommunityPost } from '../records';
import { posts } from '../store';
import { dropDraft, findDrafts, isOnItsWay, mayBeThere, useDrafts, type Draft } from './drafts';

const hasWordsOf = (draft: Draft) => (post: CommunityPost) =>
  known(post.description).trim() === draft.description.trim();

/** Those that are no proof that this draft has got there. */
export const alikeBefore = (draft: Draft) =>
  Object.values(posts.kept.now())
    .map(({ item }) => item)
    .filter(hasWordsOf(draft))
    .map(posts.id);

const DAY = 24 * 60 * 60 * 1000;
/** The service may be in another time zone. */
function isAsNewAs({ sentOn }: Draft, { post_date: date }: CommunityPost): boolean {
  const posted = readDate(date);
  const sent = readDate(sentOn);
  return posted !== undefined && sent !== undefined && posted.getTime() >= sent.getTime() - DAY;
}

/**
 * Whether this post is surely what the draft has become: else what was written would be lost. A changed post, and one
 * without words, look too much like what was there before.
 */
const isFrom = (draft: Draft) => (listed: CommunityPost) =>
  !draft.post &&
  draft.description.trim() !== '' &&
  hasWordsOf(draft)(listed) &&
  !draft.alike.includes(posts.id(listed)) &&
  isAsNewAs(draft, listed) &&
  listed.photos.length === draft.photos.length &&
  listed.videos.length === draft.videos.length &&
  (listed.audio !== undefined) === (draft.clip !== undefined);

/** For the writer's own posts, as the service has listed them: a draft without an answer goes once its post is there. */
export async function dropArrived(listed: CommunityPost[]) {
  await findDrafts();
  for (const draft of useDrafts.getState().drafts)
    if (!isOnItsWay(draft.id) && mayBeThere(draft) && listed.some(isFrom(draft))) dropDraft(draft.id);
}
