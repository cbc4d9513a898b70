import { PlainAnswer } from '@/core/api/record';
import {
  CommunityGroupPage,
  CommunityPeoplePage,
  CommunityPersonResponse,
  GroupCategoryResponse,
  GroupDetailResponse,
  GroupMemberPage,
} from '@/features/community/records';
import {
  fieldErrors,
  link,
  notFound,
  ok,
  picture,
  refuse,
  takes,
  time,
  words,
  type Asked,
  type Feature,
} from '../../kit';
import type { Person } from '../../people';
import { portrait, who, type Member } from './members';
import { aboutGroup, inform } from './news';
import { groupCategories, listed } from './options';
import { isMember, manages, membersOf, mutualCount, roleIn } from './relations';
import { coverOf, personRow } from './rows';
import { communityOf, everybodyIn, holds, memberWith, nextId, told, type Group, type Reader, type Role } from './state';

/** The kinds of the update check's "community_friend_group_privacy". */
const PRIVATE = '2';
const changed = refuse(
  words(
    'This has changed meanwhile. Please look again.',
    'ပြောင်းလဲသွားပါပြီ။ ပြန်ကြည့်ပေးပါ။',
    '情况已有变化，请刷新后再看。',
  ),
);

const lists: Record<string, (role: Role | undefined) => boolean> = {
  1: () => true,
  2: (role) => role === 'member' || role === 'admin',
  3: (role) => role === 'owner',
  6: (role) => role === 'invited',
};

/** Groups, and who is in them. */
export const groups: Feature = ({ get, post, keep, people }) => {
  const ownerOf = (group: Group) => [...group.roles].find(([, role]) => role === 'owner')![0];

  /** Somebody in a group, and what the reader may do about that. */
  const memberRow = (group: Group, member: Member, reader: Reader) => {
    const role = roleIn(group, member);
    const mayAct = manages(group, reader) && member !== reader;
    return {
      ...personRow(people, member, reader),
      is_group_admin: manages(group, member),
      approve_status: mayAct && role === 'pending',
      reject_status: mayAct && role === 'pending',
      remove_status: mayAct && (role === 'member' || (role === 'admin' && roleIn(group, reader) === 'owner')),
      cancel_status: mayAct && role === 'invited',
    };
  };

  const groupRow = (group: Group, reader: Reader) => {
    const role = roleIn(group, reader);
    const owner = ownerOf(group);
    const members = membersOf(group);
    return {
      id: String(group.id),
      uuid: `group-${group.id}`,
      name: group.name,
      description: group.description,
      category_id: group.category,
      category_name: groupCategories[group.category],
      owner_id: String(owner.id),
      owner_name: owner.name,
      owner_profile: portrait(owner),
      mutual_count: mutualCount(people, reader, owner),
      show_date: group.at.slice(0, 10),
      created_at: group.at,
      member_count: members.length,
      join_status: !role,
      leave_status: role === 'admin' || role === 'member',
      delete_status: role === 'owner',
      cancel_status: role === 'pending',
      invite_status: role === 'invited',
      reject_status: role === 'invited',
      post_status: isMember(group, reader),
      show_group: !group.isPrivate || isMember(group, reader),
      private_status: group.isPrivate,
      privacy: group.isPrivate ? words('Private', 'အဖွဲ့ဝင်များသာ', '私密') : words('Public', 'အများမြင်နိုင်သည်', '公开'),
      share_url: link(`community/group/${group.id}`),
      photo: coverOf(group),
      default_photo: picture(group.name),
      members: members.slice(0, 5).map((member) => memberRow(group, member, reader)),
    };
  };

  const groupWith = (id: string | undefined) => communityOf(people).groups.find((group) => String(group.id) === id);

  get('community-post/groups/list', CommunityGroupPage, ({ signedIn, query, page }) => {
    const reader = signedIn();
    const isListed = lists[query.type ?? '1'];
    if (!isListed) return notFound;
    const found = communityOf(people).groups.filter(
      (group) => isListed(roleIn(group, reader)) && holds(query.search, group.name, group.description),
    );
    return told(page(found), (group: Group) => groupRow(group, reader));
  });
  get('community-post/groups/detail/:id', GroupDetailResponse, ({ signedIn, params }) => {
    const reader = signedIn();
    const group = groupWith(params.id);
    return group ? ok(groupRow(group, reader)) : notFound;
  });
  get('community-post/groups/create', GroupCategoryResponse, ({ signedIn }) => {
    signedIn();
    return ok({ categories: listed(groupCategories) });
  });

  /** What a form says about a group, or why it cannot be taken. */
  const read = ({ fields, files }: Pick<Asked, 'fields' | 'files'>) => {
    takes(fields, ['name', 'description', 'privacy?', 'category_id']);
    const { name = '', description = '', privacy, category_id: category = '' } = fields;
    const errors = {
      ...(!name.trim() && { name: words('Please enter a name.', 'အမည် ထည့်ပါ။', '请输入名称。') }),
      ...(!description.trim() && {
        description: words('Please say what the group is about.', 'အဖွဲ့အကြောင်း ရေးပါ။', '请填写群组简介。'),
      }),
      ...(!(category in groupCategories) && {
        category_id: words('Please choose a category.', 'အမျိုးအစား ရွေးပါ။', '请选择类别。'),
      }),
    };
    const photo = files.photo?.[0];
    return {
      refused: Object.keys(errors).length > 0 ? fieldErrors(errors) : undefined,
      given: {
        name,
        description,
        category,
        ...(privacy !== undefined && { isPrivate: privacy === PRIVATE }),
        ...(photo && { photo: keep(photo) }),
      },
    };
  };
  post('community-post/groups/store', PlainAnswer, (asked) => {
    const owner = asked.signedIn();
    if (owner.profile?.is_community_group === false)
      return refuse(words('You may not create groups.', 'သင် အဖွဲ့ဖွဲ့ခွင့် မရှိပါ။', '您无权创建群组。'));
    const { refused, given } = read(asked);
    if (refused) return refused;
    const roles = new Map<Member, Role>([[owner, 'owner']]);
    communityOf(people).groups.unshift({ id: nextId(), at: time(), isPrivate: false, roles, ...given });
    return ok(undefined, { message: words('Your group is ready.', 'သင့်အဖွဲ့ အဆင်သင့် ဖြစ်ပါပြီ။', '群组已创建。') });
  });
  post('community-post/groups/update/:id', PlainAnswer, (asked) => {
    const group = groupWith(asked.params.id);
    if (!group || ownerOf(group) !== asked.signedIn()) return notFound;
    const { refused, given } = read(asked);
    if (refused) return refused;
    Object.assign(group, given);
    return ok(undefined, { message: words('Your group is changed.', 'သင့်အဖွဲ့ကို ပြင်ဆင်ပြီးပါပြီ။', '群组已修改。') });
  });
  post('community-post/groups/delete/:id', PlainAnswer, ({ signedIn, params }) => {
    const group = groupWith(params.id);
    if (!group || ownerOf(group) !== signedIn()) return notFound;
    const community = communityOf(people);
    community.groups = community.groups.filter((one) => one !== group);
    community.posts = community.posts.filter((one) => one.group !== group);
    return ok();
  });

  /** What somebody does about being in a group; `from` are the roles in which that is possible. */
  const act = (action: string, from: (Role | undefined)[], run: (group: Group, reader: Person) => void) => {
    const handle = ({ signedIn }: Pick<Asked, 'signedIn'>, id: string | undefined) => {
      const reader = signedIn();
      const group = groupWith(id);
      if (!group) return notFound;
      if (!from.includes(roleIn(group, reader))) return changed;
      run(group, reader);
      return ok(groupRow(group, reader));
    };
    if (action.startsWith('invite'))
      post(`community-post/groups/${action}`, GroupDetailResponse, (asked) => {
        takes(asked.fields, ['group_id']);
        return handle(asked, asked.fields.group_id);
      });
    else post(`community-post/groups/${action}/:id`, GroupDetailResponse, (asked) => handle(asked, asked.params.id));
  };
  const tellManagers = (group: Group, by: Person, what: 'joined' | 'asksToJoin', view: 0 | 1) => {
    for (const to of membersOf(group).filter((member) => manages(group, member)))
      inform(people, { to, by, what, said: group.name, about: aboutGroup(group, view) });
  };
  const leave = (group: Group, reader: Person) => group.roles.delete(reader);

  act('join', [undefined], (group, reader) => {
    group.roles.set(reader, group.isPrivate ? 'pending' : 'member');
    if (group.isPrivate) tellManagers(group, reader, 'asksToJoin', 0);
    else tellManagers(group, reader, 'joined', 1);
  });
  act('cancel', ['pending'], leave);
  act('leave', ['member', 'admin'], leave);
  act('invite-reject', ['invited'], leave);
  act('invite-accept', ['invited'], (group, reader) => {
    group.roles.set(reader, 'member');
    tellManagers(group, reader, 'joined', 1);
  });

  get('community-post/groups/members/:id', GroupMemberPage, ({ signedIn, params, query, page }) => {
    const reader = signedIn();
    const group = groupWith(params.id);
    if (!group) return notFound;
    const { status, invite_status, search } = query;
    const isAsked = (role: Role) => {
      if (invite_status === '0' || status === '0') return role === 'invited';
      return status !== '1' || (role !== 'invited' && role !== 'pending');
    };
    const found = [...group.roles].filter(([member, role]) => isAsked(role) && holds(search, member.name));
    return told(page(found, { show_status: manages(group, reader) }), ([member]: [Member, Role]) =>
      memberRow(group, member, reader),
    );
  });

  for (const [action, from] of [
    ['approve', ['pending']],
    ['remove', ['pending', 'member', 'admin']],
  ] as const)
    post(`community-post/groups/:id/members/${action}`, PlainAnswer, ({ signedIn, params, fields }) => {
      const reader = signedIn();
      takes(fields, ['member_id']);
      const group = groupWith(params.id);
      const member = memberWith(people, fields.member_id);
      if (!group || !member || !manages(group, reader)) return notFound;
      if (!from.some((role) => role === roleIn(group, member))) return changed;
      if (action === 'remove') group.roles.delete(member);
      else {
        group.roles.set(member, 'member');
        inform(people, { to: member, by: reader, what: 'approved', said: group.name, about: aboutGroup(group) });
      }
      return ok();
    });

  const invitable = (group: Group, member: Member, reader: Reader) => ({
    ...who(member),
    mutual_count: mutualCount(people, reader, member),
    group_invite_status: roleIn(group, member) === 'invited' ? 1 : 0,
  });
  get('community-post/groups/search-invite-members', CommunityPeoplePage, ({ signedIn, query, page }) => {
    const reader = signedIn();
    const group = groupWith(query.group_id);
    if (!group || !manages(group, reader)) return notFound;
    const found = everybodyIn(people).filter(
      (member) => [undefined, 'invited'].includes(roleIn(group, member)) && holds(query.search, member.name),
    );
    return told(page(found), (member: Member) => invitable(group, member, reader));
  });
  for (const [action, from, to] of [
    ['invite-member', undefined, 'invited'],
    ['invite-cancel', 'invited', undefined],
  ] as const)
    post(`community-post/groups/${action}`, CommunityPersonResponse, ({ signedIn, fields }) => {
      const reader = signedIn();
      takes(fields, ['group_id', 'customer_id']);
      const group = groupWith(fields.group_id);
      const member = memberWith(people, fields.customer_id);
      if (!group || !member || !manages(group, reader)) return notFound;
      if (roleIn(group, member) !== from) return changed;
      if (to) {
        group.roles.set(member, to);
        inform(people, { to: member, by: reader, what: 'invited', said: group.name, about: aboutGroup(group) });
      } else group.roles.delete(member);
      return ok(invitable(group, member, reader));
    });
};
