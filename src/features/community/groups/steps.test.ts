import { read } from '@/core/api/record';
import { CommunityGroup, GroupMember } from '../records';
import { cardSteps, invitationSteps, pageSteps, stepsFor } from './steps';

const labels = (steps: { label: string }[]) => steps.map(({ label }) => label).join();
const flags = (names: string) => Object.fromEntries(names.split(' ').map((name) => [`${name}_status`, true]));

test.each([
  ['join', 'join', 'join'],
  ['cancel', 'cancel', 'cancel_request'],
  ['delete join leave', '', ''],
  ['join leave', 'join', 'leave'],
  ['cancel leave', 'cancel', 'leave'],
  ['invite reject', '', 'fri_confirm,reject'],
])('a group with the flags "%s" offers "%s" on its card and "%s" on its page', (names, card, page) => {
  const group = read(CommunityGroup, flags(names))!;
  expect(labels(cardSteps(group))).toBe(card);
  expect(labels(pageSteps(group))).toBe(page);
  expect(labels(invitationSteps(group))).toBe(names === 'invite reject' ? page : '');
});

test.each([
  ['approve reject', true, 'confirm,reject'],
  ['approve reject', false, ''],
  ['remove cancel', false, ''],
  ['cancel', false, 'cancel'],
])(
  'for a member with the flags "%s", a reader who manages the group (%s) can choose "%s"',
  (names, isManager, steps) => {
    expect(labels(stepsFor(read(GroupMember, flags(names))!, isManager))).toBe(steps);
  },
);
