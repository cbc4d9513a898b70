import { link, picture, words } from '../../kit';
import type { Member, People } from '../../people';
import { portrait } from './members';
import { groupCategories } from './options';
import { isMember, manages, membersOf, mutualCount, roleIn } from './relations';
import { coverOf, personRow } from './rows';
import { communityOf, type Group, type Reader } from './state';

export const groupWith = (people: People, id: string | undefined) =>
  communityOf(people).groups.find((group) => String(group.id) === id);

export const ownerOf = (group: Group) => [...group.roles].find(([, role]) => role === 'owner')![0];

/** A member of a group, and what the reader may do about the membership. */
export const memberRow = (people: People, group: Group, member: Member, reader: Reader) => {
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

export const groupRow = (people: People, group: Group, reader: Reader) => {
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
    members: members.slice(0, 5).map((member) => memberRow(people, group, member, reader)),
  };
};
