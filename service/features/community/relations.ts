import type { Member, People } from '../../people';
import { communityOf, type Friendship, type Group, type Post, type Reader, type Role } from './state';

export const friendshipOf = (people: People, one: Reader | Member, other: Member): Friendship | undefined =>
  communityOf(people).friendships.find(
    ({ from, to }) => (from === one && to === other) || (from === other && to === one),
  );

const friendsOf = (people: People, member: Member) =>
  communityOf(people)
    .friendships.filter(({ from, to, accepted }) => accepted && (from === member || to === member))
    .map(({ from, to }) => (from === member ? to : from));

/** The number of friends that two people have in common. */
export function mutualCount(people: People, reader: Reader, other: Member) {
  if (!reader || reader === other) return 0;
  const own = new Set(friendsOf(people, reader));
  return friendsOf(people, other).filter((friend) => own.has(friend)).length;
}

/** What the reader may do about the friendship with somebody. */
export function friendshipFlags(people: People, reader: Reader, other: Member) {
  const friendship = friendshipOf(people, reader, other);
  const isOpen = friendship?.accepted === false;
  return {
    add_friend: !friendship && reader !== other,
    cancel_request: isOpen && friendship.from === reader,
    confirm_friend: isOpen && friendship.to === reader,
    reject_friend: isOpen && friendship.to === reader,
    unfriend: friendship?.accepted === true,
  };
}

const joined: (Role | undefined)[] = ['owner', 'admin', 'member'];

export const roleIn = (group: Group, member: Reader | Member) => member && group.roles.get(member);
export const isMember = (group: Group, member: Reader | Member) => joined.includes(roleIn(group, member));
export const manages = (group: Group, member: Reader | Member) =>
  ['owner', 'admin'].includes(roleIn(group, member) ?? '');
export const membersOf = (group: Group) => [...group.roles.keys()].filter((member) => isMember(group, member));

export function canSee(people: People, reader: Reader, { by, group, privacy }: Post) {
  if (reader === by) return true;
  if (group) return !group.isPrivate || isMember(group, reader);
  return privacy === 'public' || (privacy === 'friends' && friendshipOf(people, reader, by)?.accepted === true);
}

/** The posts that the reader may see, the latest first. */
export const postsFor = (people: People, reader: Reader) =>
  communityOf(people).posts.filter((post) => canSee(people, reader, post));

/** The post with this id, if the reader may see it. */
export const postWith = (people: People, reader: Reader, id: string | undefined) =>
  postsFor(people, reader).find((post) => String(post.id) === id);
