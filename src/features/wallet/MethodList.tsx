import { StyleSheet } from 'react-native';

import { useTexts, type TextKey } from '@/core/i18n/texts';
import { Icon } from '@/core/ui/Icon';
import type { IconName } from '@/core/ui/icons';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';

type Method = { label: TextKey; icon: IconName; open: () => void };

/** The ways in which money comes in or goes out. */
export function MethodList({ methods }: { methods: Method[] }) {
  const t = useTexts();
  return methods.map(({ label, icon, open }) => (
    <SharedCard key={label} flush onPress={open} style={styles.method}>
      <Icon name={icon} size={36} color="brand" />
      <Text kind="strong" style={styles.label}>
        {t(label)}
      </Text>
      <Icon name="chevron" color="quiet" />
    </SharedCard>
  ));
}

const styles = StyleSheet.create({
  method: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.large,
    padding: spacing.large,
    marginBottom: spacing.medium,
  },
  label: { flex: 1 },
});
