import { picture, type Later } from '../../kit';
import type { Member, People, Person } from '../../people';

const names = [
  'Su Myat Noe',
  'Kyaw Zin Latt',
  'Ei Phyu Sin',
  'Htet Aung Kyaw',
  'Nilar Win',
  'Min Khant Zaw',
  'Thiri Shwe Yi',
  'Ye Yint Paing',
  'May Thu Khaing',
  'Wai Yan Tun',
  'Hnin Yu Wai',
  'Naing Lin Oo',
  'Phyu Phyu Thin',
  'Soe Moe Kyaw',
  'Yu Nandar Aye',
  'Thant Zin Maung',
  'Cho Cho Myint',
  'Pyae Sone Hein',
  'Zin Mar Htwe',
  'Kaung Myat San',
  'Li Wei Ming',
  'Khaing Zar Lin',
  'Tin Maung Swe',
  'Aye Chan Moe',
  'Nay Chi Oo',
  'Bo Bo Han',
  'Shwe Sin Phyo',
  'Myo Min Latt',
  'Ohnmar Kyi',
  'Chen Xiao Yan',
  'Than Htike Soe',
  'Lwin Lwin Mar',
  'Sai Khun Leng',
  'Nang Mya Oo',
  'Thura Kyaw Min',
  'War War Khin',
  'Zay Yar Phyo',
  'Moe Thida Aung',
];
/** The business's staff, who write the news. */
const staff = ['Tovalin News', 'Daw Thandar Hlaing'];

const bios = [
  'Drives between Yangon and Mandalay.',
  'ကုန်စိမ်းဆိုင် ဖွင့်ထားပါသည်။',
  'Tea, football, old trucks.',
  'လယ်ယာသုံး စက်ကိရိယာ ငှားရမ်းရေး',
  '',
  '经营五金店。',
];

/** Made anew for each service, like the registered people. */
export const madeUpMembers = (): Member[] =>
  [...names, ...staff].map((name, index) => ({
    id: 101 + index,
    uuid: `member-${101 + index}`,
    name,
    profile: { bio: bios[index % bios.length], is_admin: staff.includes(name) },
  }));

/** The app needs this number to open a member's profile: 1 for customers, 2 for staff. */
export const typeOf = ({ profile }: Member) => (profile?.is_admin ? 2 : 1);

export const portrait = ({ name, profile }: Member) => (profile?.profile as Later | '' | undefined) || picture(name);

export const isRegistered = (people: People, member: Member): member is Person =>
  people.all.some((person) => person === member);

/** The fields that describe a member in posts, comments and lists. */
export const who = (member: Member) => ({
  uuid: member.uuid,
  customer_id: String(member.id),
  customer_name: member.name,
  customer_profile: portrait(member),
  customer_type: typeOf(member),
  is_admin: member.profile?.is_admin === true,
});
