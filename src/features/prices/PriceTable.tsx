import { StyleSheet, View } from 'react-native';

import { orDash } from '@/core/text';
import { Text } from '@/core/ui/Text';
import { radius, spacing, useColors } from '@/core/ui/theme';

export type PriceRow = { name: string | undefined; unit: string | undefined; prices: (string | undefined)[] };

const IN_A_LINE = 3;

/** One thing and what it costs. Several prices stand under its name, where each has room for all its digits. */
function Row({ name, unit, prices, isHead }: PriceRow & { isHead?: boolean }) {
  const { line, soft } = useColors();
  const aside = prices.length === 1;
  const column = !aside && { width: `${100 / Math.min(prices.length, IN_A_LINE)}%` as const };
  return (
    <View
      style={[
        styles.row,
        aside && styles.aside,
        isHead ? { backgroundColor: soft } : [styles.ruled, { borderColor: line }],
      ]}
    >
      <Text kind={isHead ? 'label' : 'strong'} style={aside && styles.grow}>
        {orDash(name)}
        <Text kind="note"> · {orDash(unit)}</Text>
      </Text>
      <View style={styles.prices}>
        {prices.map((price, index) => (
          <Text key={index} kind={isHead ? 'label' : 'value'} style={[styles.price, column]}>
            {orDash(price)}
          </Text>
        ))}
      </View>
    </View>
  );
}

/** What things cost, on one day or on several. */
export function PriceTable({ head, rows }: { head: PriceRow; rows: PriceRow[] }) {
  const { line } = useColors();
  return (
    <View style={[styles.table, { borderColor: line }]}>
      <Row {...head} isHead />
      {rows.map((row, index) => (
        <Row key={index} {...row} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  table: { borderWidth: 1, borderRadius: radius.card, overflow: 'hidden' },
  row: { paddingVertical: spacing.small, paddingHorizontal: spacing.medium },
  aside: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.medium },
  ruled: { borderTopWidth: 1 },
  grow: { flex: 1 },
  prices: { flexDirection: 'row', flexWrap: 'wrap' },
  price: { textAlign: 'right' },
});
