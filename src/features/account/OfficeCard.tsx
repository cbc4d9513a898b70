import { StyleSheet, View } from 'react-native';

import { useTexts, type TextKey } from '@/core/i18n/texts';
import { CompanyLocationMap } from '@/core/ui/CompanyLocationMap';
import { Icon } from '@/core/ui/Icon';
import type { IconName } from '@/core/ui/icons';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { spacing, useColors } from '@/core/ui/theme';

const icons: Partial<Record<TextKey, IconName>> = { contact: 'home', point_con: 'location' };

/** Where the office is, and whom to write to. */
export function OfficeCard({ lines }: { lines: TextKey[] }) {
  const t = useTexts();
  const { line } = useColors();
  return (
    <SharedCard flush style={styles.card}>
      {lines.map((key) => (
        <View key={key} style={[styles.line, { borderColor: line }]}>
          <Icon name={icons[key] ?? 'mail'} color="brand" />
          <Text style={styles.text}>{t(key)}</Text>
        </View>
      ))}
      <View style={styles.map}><CompanyLocationMap /></View>
    </SharedCard>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: spacing.huge },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.medium, paddingVertical: spacing.medium, borderBottomWidth: StyleSheet.hairlineWidth },
  text: { flex: 1 },
  map: { marginTop: spacing.medium },
});
