import { customer, type Form } from '@/core/api/client';
import { path, type Path } from '@/core/api/path';
import type { PlainAnswer, Reader } from '@/core/api/record';
import type { Outcome } from '@/core/api/result';
import { GroupDetailResponse, PostDetailResponse, type CommunityGroup } from './records';
import { groups, posts, rememberReader, type Shelf } from './store';

/** Whoever asks for it, or wants to change it, has come too late. */
export const isMissing = (outcome: Outcome<unknown>) => outcome.state === 'error' && outcome.error === 'not_found';

/** Sends a change, and keeps what the service then says of the thing. */
export async function change<Item>(shelf: Shelf<Item>, to: Path, form: Form, reader: Reader<{ data: Item }>) {
  const isSameReader = rememberReader();
  const outcome = await customer.post(to, form, { reader });
  if (outcome.state === 'data' && isSameReader()) shelf.keep([outcome.data.data]);
  return outcome;
}

/**
 * Deletes something here and at the service. What is not there any more has been deleted already, by an earlier try
 * without an answer or on another device: then there is nothing to tell.
 */
export async function deleteFrom<Item>(
  shelf: Shelf<Item>,
  item: Item,
  deletion: Path,
): Promise<Outcome<PlainAnswer> | undefined> {
  const outcome = await customer.post(deletion, {});
  const wasGone = isMissing(outcome);
  if (wasGone || outcome.state === 'data') shelf.drop(item);
  return wasGone ? undefined : outcome;
}

async function refresh<Item>(shelf: Shelf<Item>, from: Path, reader: Reader<{ data: Item }>) {
  const isSameReader = rememberReader();
  const askedAt = Date.now();
  const outcome = await customer.get(from, reader);
  if (outcome.state === 'data' && isSameReader()) shelf.keep([outcome.data.data], askedAt);
  return outcome;
}

/** Learns how a post is now, for every list that shows it. */
export const refreshPost = (id = '') => refresh(posts, path`community-post/detail/${id}`, PostDetailResponse);

/** Learns what the reader may do about a group by now. */
export async function refreshGroup(group: CommunityGroup) {
  const { id = '' } = group;
  const outcome = await refresh(groups, path`community-post/groups/detail/${id}`, GroupDetailResponse);
  if (isMissing(outcome)) groups.drop(group);
}
