import { picture, time } from '../../kit';
import type { Member } from '../../people';
import type { Subject } from '../../snapshots';
import type { Friendship, Group, Role } from './state';

/** Members are given by their index in the list of everybody, which begins with the three registered people. */
type Roles = Partial<Record<Role, number[]>>;
type Beginning = [name: string, description: string, category: string, isPrivate: boolean, roles: Roles];

const range = (from: number, to: number) => Array.from({ length: to - from }, (_, index) => from + index);

const beginnings: Beginning[] = [
  [
    'Baho Road Neighbours',
    'What happens between Sanchaung and Kamaryut: roads, water, light, and who has diesel.',
    '1',
    true,
    { owner: [0], admin: [5], member: [1, 6, 9, 14, 18, 22, 27], pending: [2, 11, 30], invited: [8, 25] },
  ],
  [
    'Yangon Fuel Buyers',
    'Prices of the day, stations without a queue, and orders that we place together.',
    '2',
    false,
    { owner: [1], admin: [12], member: [0, ...range(14, 38)] },
  ],
  [
    'Van Drivers of Bago',
    'ပဲခူးမြို့ ကုန်တင်ကား မောင်းသူများ လမ်းအခြေအနေ မျှဝေရန်',
    '3',
    true,
    { owner: [2], member: [4, 7, 13, 19, 24], invited: [0, 16] },
  ],
  ['မန္တလေး ကုန်စိမ်းဈေး', 'ကုန်စိမ်းဈေးနှုန်း နေ့စဉ် တင်ပေးပါသည်။', '2', false, { owner: [8], admin: [1], member: range(20, 41) }],
  [
    'Old Trucks, Good Trucks',
    'Repairs, spare parts and stories of engines that refuse to die.',
    '3',
    false,
    { owner: [6], member: [0, 2, 7, 10, 15, 21, 28, 33] },
  ],
  [
    'Farmers of the Delta',
    'မိုးလေဝသ၊ မျိုးစေ့၊ ဓာတ်မြေဩဇာနှင့် လယ်ထွန်စက်',
    '4',
    false,
    { owner: [15], member: [2, ...range(16, 30)] },
  ],
  [
    'Night Market Traders',
    'For those who sell after sunset. Ask before you post prices of others.',
    '2',
    true,
    { owner: [17], member: [1, 18, 19, 20, 31], pending: [0, 9] },
  ],
  ['仰光华商之友', '交流生意经验，分享市场消息。', '2', false, { owner: [23], member: [32, 14, 26], invited: [1] }],
  [
    'Sunday Football, Thuwunna',
    'Seven a side, every Sunday at six.',
    '5',
    false,
    { owner: [11], member: range(3, 11) },
  ],
  [
    'Solar at Home',
    'Panels, batteries and inverters: what works through the rains.',
    '4',
    false,
    { owner: [20], member: [22, 24, 26, 28, 30, 32], invited: [0, 2] },
  ],
  ['Mothers of Mandalay', 'ကလေးပြုစုစောင့်ရှောက်ရေး အကြံဉာဏ်များ', '1', true, { owner: [31], member: [5, 9, 13, 17, 21] }],
  [
    'Tovalin Announcements',
    'News of the business, from those who make it.',
    '1',
    false,
    { owner: [41], member: range(0, 40) },
  ],
];

/** The subject of a group's photo, by the group's category. */
const covers: Record<string, Subject> = { 1: 'home', 2: 'market', 3: 'road', 4: 'country', 5: 'country' };

export const beginGroups = (everybody: Member[]): Group[] =>
  beginnings.map(([name, description, category, isPrivate, roles], index) => ({
    id: index + 1,
    name,
    description,
    category,
    isPrivate,
    photo: index % 3 === 2 ? undefined : picture(`photo-${covers[category]}-${index}`),
    at: time((30 + index * 17) * 24 * 60),
    roles: new Map(
      Object.entries(roles).flatMap(([role, places]) => places.map((place) => [everybody[place]!, role as Role])),
    ),
  }));

/** The friendships of the three registered people, and the open requests from them and to them. */
const circles = [
  { friends: [2, ...range(3, 17)], asked: [18, 19, 20], askedBy: [1, 22, 24] },
  { friends: [2, ...range(10, 26)], asked: [30], askedBy: [28, 31, 33, 35] },
  { friends: range(12, 20), asked: [4, 5], askedBy: [6] },
];

export function beginFriendships(everybody: Member[]): Friendship[] {
  const befriend = (from: number, to: number, accepted: boolean): Friendship => ({
    from: everybody[from]!,
    to: everybody[to]!,
    accepted,
  });
  const registered = circles.flatMap(({ friends, asked, askedBy }, person) => [
    ...friends.map((other) => befriend(person, other, true)),
    ...asked.map((other) => befriend(person, other, false)),
    ...askedBy.map((other) => befriend(other, person, false)),
  ]);
  const others = range(circles.length, everybody.length);
  const among = others.flatMap((member, place) =>
    [1, 4, 9].map((step) => befriend(member, others[(place + step) % others.length]!, true)),
  );
  return [...registered, ...among];
}
