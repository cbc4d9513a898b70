import { StyleSheet, View } from 'react-native';

import { useTexts } from '@/core/i18n/texts';
import { PieChart } from '@/core/ui/pictures/PieChart';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { spacing, useColors } from '@/core/ui/theme';

const percent = (value: number, total: number) => `${((value / total) * 100).toFixed(1)}%`;

/** A pie chart of the loan and its interest. */
export function CostChart({ capital, interest }: { capital: number; interest: number }) {
  const t = useTexts();
  const { danger, income } = useColors();
  const total = capital + interest;
  if (total <= 0) return null;
  const parts = [
    { name: t('borrow_amount'), value: capital, color: danger },
    { name: t('total_interest'), value: interest, color: income },
  ];
  return (
    <SharedCard flush style={styles.chart}>
      <View style={styles.legend}>
        {parts.map(({ name, value, color }) => (
          <View key={name} style={styles.part}>
            <View style={[styles.dot, { backgroundColor: color }]} />
            <Text kind="value">
              {name} <Text kind="strong">{percent(value, total)}</Text>
            </Text>
          </View>
        ))}
      </View>
      <PieChart slices={parts} size={180} />
    </SharedCard>
  );
}

const styles = StyleSheet.create({
  chart: { gap: spacing.large, paddingVertical: spacing.large },
  legend: { alignSelf: 'center' },
  part: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  dot: { width: 12, height: 12, borderRadius: 6 },
});
