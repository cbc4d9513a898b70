import type { OrderChannel } from '@/features/fuel/channels';
import type { InboxName } from '@/features/notifications/inboxes';
import { readSettings } from '../app.config';
import { Later, ledger, words } from './kit';
import type { Member, People, Person } from './people';

const { linkHost } = readSettings(process.env);

export type Notice = {
  id: number;
  to: Person;
  inbox: InboxName;
  title: Later;
  description: Later;
  /** What follows "?type=" in the link that a press opens: "d2d_order&id=D-1". Empty if there is nothing to open. */
  about: string;
  /** "2026-05-31 14:05:00" */
  at: string;
  readAt: string | null;
  /** In the community: the member who has caused the notice, and by doing what. */
  by?: Member;
  did?: string;
  /** Deleted notices stay in the list, since the next id follows from its length. */
  isDeleted?: true;
};

const notices = ledger<Notice>();

/** Adds a notice: notify(people, { to: buyer, inbox: 'customer', title: words('Order placed', …), …, about: `d2d_order&id=${number}`, at: time() }) */
export const notify = (people: People, notice: Omit<Notice, 'id' | 'readAt'> & { readAt?: string }) => {
  const all = notices(people);
  all.unshift({ readAt: null, ...notice, id: 500 + all.length });
};

/** The notices in one inbox of a person, the latest first. */
export const noticesFor = (people: People, to: Person, inbox: InboxName) =>
  notices(people)
    .filter((notice) => notice.to === to && notice.inbox === inbox && !notice.isDeleted)
    .sort((one, other) => other.at.localeCompare(one.at) || other.id - one.id);

export const countUnread = (people: People, to: Person, inbox: InboxName) =>
  noticesFor(people, to, inbox).filter(({ readAt }) => !readAt).length;

/** The type of an order in the app's links, by the channel in which it was placed. */
export const orderLinks: Record<OrderChannel, string> = {
  retail: 'petrol_station_retail',
  doorToDoor: 'd2d_order',
  terminal: 'terminal_order',
  market: 'fuel_trader_order',
};

export const linkTo = (about: string) => `tovalin://${linkHost}?${about && `type=${about}`}`;

const plural = (count: number, unit: string) => `${count} ${unit}${count === 1 ? '' : 's'} ago`;
const ages: [minutes: number, write: (count: number) => Later][] = [
  [24 * 60, (count) => words(plural(count, 'day'), `လွန်ခဲ့သော ${count} ရက်`, `${count} 天前`)],
  [60, (count) => words(plural(count, 'hour'), `လွန်ခဲ့သော ${count} နာရီ`, `${count} 小时前`)],
  [1, (count) => words(plural(count, 'minute'), `လွန်ခဲ့သော ${count} မိနစ်`, `${count} 分钟前`)],
];

/** The time since `at` in words, such as "3 hours ago". */
export function ageOf(at: string, now: string) {
  const minutes = Math.round(
    (Date.parse(`${now.replace(' ', 'T')}Z`) - Date.parse(`${at.replace(' ', 'T')}Z`)) / 60_000,
  );
  const [length, write] = ages.find(([shortest]) => minutes >= shortest) ?? [];
  return length && write ? write(Math.floor(minutes / length)) : words('just now', 'ယခုလေးတင်', '刚刚');
}
