import { StyleSheet } from 'react-native';

import { Icon } from '@/core/ui/Icon';
import { Picture } from '@/core/ui/pictures/Picture';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { radius, spacing } from '@/core/ui/theme';
import type { BookCategory } from './records';

export const CategoryRow = ({ category: { name, icon }, onPress }: { category: BookCategory; onPress: () => void }) => (
  <SharedCard onPress={onPress} style={styles.card}>
    <Picture address={icon} style={styles.picture} />
    <Text kind="menu" style={styles.name}>
      {name ?? '-'}
    </Text>
    <Icon name="chevron" color="quiet" />
  </SharedCard>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.medium },
  picture: { width: 50, height: 50, borderRadius: radius.button },
  name: { flex: 1 },
});
