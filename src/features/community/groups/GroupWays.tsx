import { ScrollView, StyleSheet } from 'react-native';

import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { useKnownProfile } from '@/core/session/profile';
import { Text } from '@/core/ui/Text';
import { spacing, useColors } from '@/core/ui/theme';
import { Touchable } from '@/core/ui/Touchable';

const ways = [
  { label: 'create_group', open: () => pushPage('GroupEditPage') },
  { label: 'your_group', open: () => pushPage('YourGroupsPage') },
  { label: 'joined_group', open: () => pushPage('JoinedGroupsPage') },
  { label: 'pending_invited', open: () => pushPage('PendingInvitedGroupsPage') },
] as const;

/** To a new group, and to the lists of one's own. */
export function GroupWays() {
  const t = useTexts();
  const { brand } = useColors();
  const mayCreate = useKnownProfile('customer')?.is_community_group === true;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.ways}
      contentContainerStyle={styles.chips}
    >
      {ways
        .filter(({ label }) => mayCreate || label !== 'create_group')
        .map(({ label, open }) => (
          <Touchable key={label} onPress={open} style={[styles.chip, { backgroundColor: `${brand}26` }]}>
            <Text kind="label" color="brand">
              {t(label)}
            </Text>
          </Touchable>
        ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  ways: { flexGrow: 0 },
  chips: { gap: spacing.small, paddingHorizontal: spacing.medium, paddingTop: spacing.small },
  chip: { minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.large, borderRadius: 22 },
});
