import { StyleSheet, View } from 'react-native';

import { orDash } from '../text';
import { Text } from './Text';
import { radius, spacing, useColors } from './theme';

type Words = string | undefined;
/** What is said, and a quiet word to it, such as the unit. */
type Cell = { text: Words; note?: Words };
export type PriceRow = { name: Cell; prices: Cell[] };

/** Several prices stand under the name, two in a line: there each has room for all its digits. */
function Row({ name, prices, isHead }: PriceRow & { isHead?: boolean }) {
  const { line, soft } = useColors();
  const aside = prices.length === 1;
  const write = ({ text, note }: Cell) => (
    <>
      {orDash(text)}
      {note !== undefined && <Text kind="note"> · {orDash(note)}</Text>}
    </>
  );
  return (
    <View
      style={[
        styles.row,
        aside && styles.aside,
        isHead ? { backgroundColor: soft } : [styles.ruled, { borderColor: line }],
      ]}
    >
      <Text kind={isHead ? 'label' : 'value'} style={aside && styles.grow}>
        {write(name)}
      </Text>
      <View style={styles.prices}>
        {prices.map((price, index) => (
          <Text key={index} kind={isHead ? 'label' : 'strong'} style={aside ? styles.right : styles.half}>
            {write(price)}
          </Text>
        ))}
      </View>
    </View>
  );
}

/** What things cost: a row for each, with one price or several. */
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
  row: { padding: spacing.small },
  aside: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.medium },
  ruled: { borderTopWidth: 1 },
  grow: { flex: 1 },
  right: { textAlign: 'right' },
  half: { width: '50%', paddingRight: spacing.small },
  prices: { flexDirection: 'row', flexWrap: 'wrap' },
});
