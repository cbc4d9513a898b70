import type { TextKey } from '@/core/i18n/texts';

/** The lists of people, by the service's number for each. */
export const lists = {
  1: 'all_customers',
  2: 'friends',
  3: 'suggestion',
  4: 'friend_request',
  5: 'requested_friend',
} satisfies Record<number, TextKey>;
export type ListType = `${keyof typeof lists}`;
