/*
 * Turns the community's records into the rows that a reader gets. A post's row holds its files,
 * its group and its newest comment, and that comment's row holds its newest replies, so one call
 * of postRow walks down the whole tree. Likes, saves and ownership are worked out for the given
 * reader at each call, so a row must not be kept for somebody else. Nothing here changes a record.
 */
import { link, picture, refuse, time, words } from '../../kit';
import { ageOf } from '../../notices';
import type { Member, People } from '../../people';
import { who } from './members';
import { postCategories } from './options';
import { friendshipFlags, manages, mutualCount } from './relations';
import type { Comment, Group, Photo, Post, Reader, Video } from './state';
import { posterOf } from './videoHost';

const sizes = (address: unknown) => ({ thumbnail: address, thumbnail_sm: address, thumbnail_lg: address });

/**
 * Needs no more than an id and an address, so coverOf can pass a group's photo, which has no media
 * record of its own, under the group's id.
 */
const photoRow = ({ id, address }: Pick<Photo, 'id' | 'address'>) => ({
  id: String(id),
  ...sizes(address),
  url: address,
});

const videoRow = ({ id, uri }: Video) => {
  // The part after the last slash: "/videos/700001" gives "700001". Splitting a text yields at
  // least one part, so the result is never undefined.
  const number = uri.split('/').at(-1)!;
  return { id: String(id), ...sizes(posterOf(uri)), video_uri: uri, video_id: number };
};

/** The values of `type` in the list that has all media of a post. */
const [VIDEO, PHOTO, AUDIO] = [1, 2, 3];

/**
 * Photos and videos return early, so only a clip reaches the last line, and its address can be
 * read there. A new kind of media needs its own branch before that line.
 */
function fileRow(medium: Post['media'][number]) {
  if (medium.kind === 'photo') return { ...photoRow(medium), type: PHOTO };
  if (medium.kind === 'video') return { ...videoRow(medium), type: VIDEO };
  return { id: String(medium.id), type: AUDIO, audio_path: medium.address, ...sizes('') };
}

/**
 * The writer is compared by identity, so the reader has to be the same object that the comment
 * holds, not a copy with the same id. Without a reader the result is false.
 */
export const replyRow = (post: Post, comment: Comment, reader: Reader) => ({
  ...who(comment.by),
  id: String(comment.id),
  community_post_id: String(post.id),
  description: comment.text,
  comment_datetime: comment.at,
  human_date: ageOf(comment.at, time()),
  is_owncomment: comment.by === reader,
});

/** The latest first, so that a new reply is on the first page. */
export const repliesTo = (post: Post, comment: Comment) =>
  post.comments.filter(({ answers }) => answers === comment).toReversed();

/** The number of replies that are sent together with their comment. */
const SHOWN = 2;

/**
 * With five replies, reply_count is 5, the two newest are sent and remain_reply_count is 3. With
 * one reply the difference would be -1, which Math.max turns into 0.
 */
export function commentRow(post: Post, comment: Comment, reader: Reader) {
  const replies = repliesTo(post, comment);
  return {
    ...replyRow(post, comment, reader),
    like_count: comment.likers.size,
    like_status: reader !== undefined && comment.likers.has(reader),
    reply_count: replies.length,
    remain_reply_count: Math.max(0, replies.length - SHOWN),
    replies: replies.slice(0, SHOWN).map((reply) => replyRow(post, reply, reader)),
  };
}

export const coverOf = (group: Group) => group.photo && photoRow({ id: group.id, address: group.photo });

export function postRow(post: Post, reader: Reader) {
  const { by, group, media, text } = post;
  // Comments are stored with the latest last, so the search runs from the end. Replies are
  // skipped, since they travel inside their comment, though comment_count includes them.
  const latest = post.comments.findLast(({ answers }) => !answers);
  const clip = media.find(({ kind }) => kind === 'clip');
  return {
    ...who(by),
    id: String(post.id),
    post_date: post.at.slice(0, 16),
    human_date: ageOf(post.at, time()),
    description: text,
    has_description_link: /https?:\/\/|www\./.test(text) ? 1 : 0,
    like_count: post.likers.size,
    comment_count: post.comments.length,
    latest_comment: latest && commentRow(post, latest, reader),
    like_status: reader !== undefined && post.likers.has(reader),
    save_status: reader !== undefined && post.savers.has(reader),
    delete_status: mayDelete(post, reader),
    edit_status: by === reader,
    share_url: link(`community/post/${post.id}`),
    files: media.map(fileRow),
    photos: media.filter((medium) => medium.kind === 'photo').map(photoRow),
    videos: media.filter((medium) => medium.kind === 'video').map(videoRow),
    audio: clip && fileRow(clip),
    group_id: group && String(group.id),
    group_name: group?.name,
    group_photo: group && coverOf(group),
    group_default_photo: group && picture(group.name),
    category_id: post.category,
    category_name: post.category && postCategories[post.category],
    privacy: !group ? post.privacy : group.isPrivate ? 'members' : 'public',
  };
}

/** The owner and admins of a group may also delete other members' posts. */
export const mayDelete = ({ by, group }: Post, reader: Reader) =>
  by === reader || (group !== undefined && manages(group, reader));

export const personRow = (people: People, member: Member, reader: Reader) => ({
  ...who(member),
  mutual_count: mutualCount(people, reader, member),
  delete_status: member === reader,
});

/**
 * The flags are spread last, so they win if both parts should have a key of the same name.
 */
export const friendRow = (people: People, member: Member, reader: Reader) => ({
  ...personRow(people, member, reader),
  ...friendshipFlags(people, reader, member),
});

/** Refuses a step that is no longer possible, since somebody else was faster. */
export const changedMeanwhile = refuse(
  words(
    'This has changed meanwhile. Please look again.',
    'ပြောင်းလဲသွားပါပြီ။ ပြန်ကြည့်ပေးပါ။',
    '情况已有变化，请刷新后再看。',
  ),
);
