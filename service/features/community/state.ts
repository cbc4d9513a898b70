import type { Later } from '../../kit';
import type { Member, People, Person } from '../../people';
import { beginFriendships, beginGroups } from './beginnings';
import { madeUpMembers } from './members';
import { writePosts } from './writings';

export type Photo = { kind: 'photo'; id: number; address: Later };
/** `uri` is the video's address at the video host, such as "/videos/700001". */
export type Video = { kind: 'video'; id: number; uri: string };
export type Clip = { kind: 'clip'; id: number; address: Later };

export type Comment = {
  id: number;
  by: Member;
  text: string;
  at: string;
  likers: Set<Member>;
  /** The comment that this one answers. */
  answers?: Comment;
};

export type Privacy = 'public' | 'friends' | 'private';

export type Post = {
  id: number;
  by: Member;
  text: string;
  /** "2026-05-31 14:05:00" */
  at: string;
  privacy: Privacy;
  group?: Group;
  category?: string;
  media: (Photo | Video | Clip)[];
  likers: Set<Member>;
  savers: Set<Member>;
  /** Comments and replies, the latest last. */
  comments: Comment[];
};

export type Role = 'owner' | 'admin' | 'member' | 'pending' | 'invited';

export type Group = {
  id: number;
  name: string;
  description: string;
  category: string;
  isPrivate: boolean;
  photo?: Later;
  at: string;
  roles: Map<Member, Role>;
};

/** `from` has asked `to`. They are friends once the request is accepted. */
export type Friendship = { from: Member; to: Member; accepted: boolean };

export type Community = {
  /** Everybody but the registered people, who are in `People`. */
  members: Member[];
  friendships: Friendship[];
  groups: Group[];
  /** The latest first. */
  posts: Post[];
  lastId: number;
};

const communities = new WeakMap<People, Community>();

/** The people to whom the first posts, groups and friendships belong. */
const everybodyAtFirst = (people: People, members: Member[]) => [...people.all.slice(0, 3), ...members];

/** Made when it is first needed, since most tests need no community. */
export function communityOf(people: People): Community {
  const known = communities.get(people);
  if (known) return known;
  const members = madeUpMembers();
  const everybody = everybodyAtFirst(people, members);
  const groups = beginGroups(everybody);
  const community = {
    members,
    friendships: beginFriendships(everybody),
    groups,
    posts: writePosts(everybody, groups),
    lastId: 1_000_000,
  };
  communities.set(people, community);
  return community;
}

/** Replaces all posts by `count` made-up ones: fillFeed(service.people, 1000) */
export function fillFeed(people: People, count: number) {
  const community = communityOf(people);
  community.posts = writePosts(everybodyAtFirst(people, community.members), community.groups, count);
}

export const everybodyIn = (people: People): Member[] => [...people.all, ...communityOf(people).members];

export const memberWith = (people: People, id: string | undefined) =>
  everybodyIn(people).find((member) => String(member.id) === id);

/** The id of a new post, comment, group or file. */
export const nextId = (people: People) => (communityOf(people).lastId += 1);

export type Reader = Person | undefined;

/** Whether one of the texts contains the search text. True for an empty search. */
export const holds = (search: string | undefined, ...texts: string[]) =>
  texts.some((text) => text.toLowerCase().includes((search ?? '').trim().toLowerCase()));
