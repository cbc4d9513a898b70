import { picture, time, words } from '../../kit';
import { noticesFor, notify, type Notice } from '../../notices';
import type { Member, People } from '../../people';
import { isRegistered, typeOf } from './members';
import type { Group, Post } from './state';

/** The titles of notifications, by what another member has done. */
const titles = {
  postLiked: (by) => words(`${by} likes your post`, `${by} က သင့်ပို့စ်ကို နှစ်သက်သည်`, `${by} 赞了您的帖子`),
  commented: (by) => words(`${by} commented on your post`, `${by} က သင့်ပို့စ်တွင် မှတ်ချက်ပေးသည်`, `${by} 评论了您的帖子`),
  commentLiked: (by) => words(`${by} likes your comment`, `${by} က သင့်မှတ်ချက်ကို နှစ်သက်သည်`, `${by} 赞了您的评论`),
  replied: (by) => words(`${by} answered your comment`, `${by} က သင့်မှတ်ချက်ကို ပြန်ဖြေသည်`, `${by} 回复了您的评论`),
  asked: (by) => words(`${by} wants to be your friend`, `${by} က သူငယ်ချင်းဖြစ်လိုသည်`, `${by} 想加您为好友`),
  befriended: (by) => words(`${by} is now your friend`, `${by} သည် ယခု သင့်သူငယ်ချင်း ဖြစ်ပါပြီ`, `${by} 已成为您的好友`),
  invited: (by) => words(`${by} invites you to a group`, `${by} က သင့်ကို အဖွဲ့သို့ ဖိတ်ခေါ်သည်`, `${by} 邀请您加入群组`),
  asksToJoin: (by) => words(`${by} wants to join your group`, `${by} က သင့်အဖွဲ့သို့ ဝင်လိုသည်`, `${by} 申请加入您的群组`),
  joined: (by) => words(`${by} has joined your group`, `${by} သည် သင့်အဖွဲ့သို့ ဝင်ပြီးပါပြီ`, `${by} 加入了您的群组`),
  approved: (by) => words(`${by} let you into the group`, `${by} က သင့်ကို အဖွဲ့ဝင်အဖြစ် လက်ခံပြီးပါပြီ`, `${by} 同意您加入群组`),
} satisfies Record<string, (by: string) => ReturnType<typeof words>>;

const signs: Record<keyof typeof titles, string> = {
  postLiked: 'thumbs-up',
  commented: 'speech-balloon',
  commentLiked: 'thumbs-up',
  replied: 'speech-balloon',
  asked: 'waving-hand',
  befriended: 'handshake',
  invited: 'envelope',
  asksToJoin: 'waving-hand',
  joined: 'party-popper',
  approved: 'handshake',
};

/** The small picture of a notification. */
export const signOf = ({ did }: Notice) => did && picture(`icon-${signs[did as keyof typeof signs]}`);

type News = {
  to: Member;
  by: Member;
  what: keyof typeof titles;
  /** The text of the post or comment, or the name of the group. */
  said?: string;
  about: string;
  at?: string;
};

export const aboutPost = ({ id }: Pick<Post, 'id'>) => `community_notification_post&id=${id}`;
export const aboutPerson = (member: Member) =>
  `community_notification_friend_request&id=${member.id}&customer_type=${typeOf(member)}`;
/** Opens the group, or with `view` its members: 0 for all, 1 for those who have joined, 2 for those who are invited. */
export const aboutGroup = ({ id }: Pick<Group, 'id'>, view?: 0 | 1 | 2) =>
  `community_notification_group&id=${id}${view === undefined ? '' : `&view=${view}`}`;

/** Other notices are not repeated while one is unread: a member may take a like back and give it again. */
const isNewEachTime = (what: News['what']) => what === 'commented' || what === 'replied';

/** Notifies a member of what another one has done. */
export function inform(people: People, { to, by, what, said = '', about, at = time() }: News) {
  if (to === by || !isRegistered(people, to)) return;
  const title = titles[what](by.name);
  const isKnown = noticesFor(people, to, 'community').some(
    (notice) => notice.by === by && notice.did === what && notice.about === about && !notice.readAt,
  );
  if (isKnown && !isNewEachTime(what)) return;
  notify(people, { to, inbox: 'community', title, description: words(said, said), about, by, did: what, at });
}

/** Earlier notifications of the first person. They must fit the community's first posts, groups and friendships. */
export function firstNews(people: People) {
  const [first, second, third] = people.all;
  if (!first || !second || !third) return;
  const news: Omit<News, 'to'>[] = [
    { by: second, what: 'postLiked', said: 'Diesel at Baho Road', about: aboutPost({ id: 1 }), at: time(10) },
    { by: second, what: 'asked', about: aboutPerson(second), at: time(300) },
    { by: third, what: 'asksToJoin', said: 'Baho Road Neighbours', about: aboutGroup({ id: 1 }, 0), at: time(1500) },
    { by: third, what: 'invited', said: 'Van Drivers of Bago', about: aboutGroup({ id: 3 }), at: time(2050) },
  ];
  for (const one of news) inform(people, { ...one, to: first });
}
