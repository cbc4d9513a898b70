import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { pushPage } from '@/core/navigation/navigation';
import { UserAvatar } from '@/core/ui/pictures/UserAvatar';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import { Touchable } from '@/core/ui/Touchable';
import type { CommunityLiker } from '../records';
import { PersonName } from './PersonName';

export type Person = Pick<
  CommunityLiker,
  'customer_id' | 'customer_type' | 'customer_name' | 'customer_profile' | 'is_admin'
> &
  Partial<Pick<CommunityLiker, 'mutual_count' | 'delete_status'>>;

/** Opens a person's page. Users are led to their own page, which shows more. */
export const openPerson = ({ customer_id: id, customer_type: type, delete_status: isReader }: Person) =>
  isReader
    ? pushPage('CommunityPageScreen')
    : pushPage('UserProfilePage', { customerId: id ?? '', customerType: String(type ?? '') });

/** English in every language. */
export const mutualFriends = (count = 0) => (count > 0 ? `${count} mutual friend${count === 1 ? '' : 's'}` : undefined);

const PICTURE = 56;

type Props = {
  person: Person;
  /** Shown above the number of friends in common. */
  note?: string;
  /** False if a press does not open the person's page. */
  opens?: boolean;
  /** The buttons for this person. */
  children?: ReactNode;
};

/** One person in a list of them. */
export function PersonRow({ person, note, opens = true, children }: Props) {
  const mutual = mutualFriends(person.mutual_count);
  return (
    <SharedCard>
      <Touchable onPress={opens ? () => void openPerson(person) : undefined} style={styles.person}>
        <UserAvatar address={person.customer_profile} size={PICTURE} />
        <View style={styles.about}>
          <PersonName name={person.customer_name} isAdmin={person.is_admin} />
          {note && <Text kind="note">{note}</Text>}
          {mutual && <Text kind="note">{mutual}</Text>}
        </View>
      </Touchable>
      {/* beside the link, not in it: a screen reader does not find a button within another */}
      {children && <View style={styles.actions}>{children}</View>}
    </SharedCard>
  );
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: spacing.medium },
  about: { flex: 1, paddingVertical: spacing.tiny },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.small, paddingLeft: PICTURE + spacing.medium },
});
