import { ScrollView, StyleSheet, View } from 'react-native';

import { orDash } from '@/core/text';
import { Text } from '@/core/ui/Text';
import { radius, spacing, useColors } from '@/core/ui/theme';

type Column = { title: string; cells: (string | undefined)[] };

function TableColumn({ title, cells, named }: Column & { named?: boolean }) {
  const { line, soft } = useColors();
  return (
    <View style={[named ? styles.names : styles.values, { borderColor: line }]}>
      <View style={[styles.cell, { backgroundColor: soft }]}>
        <Text kind="label" numberOfLines={2} style={!named && styles.right}>
          {title}
        </Text>
      </View>
      {cells.map((cell, row) => (
        <View key={row} style={[styles.cell, styles.ruled, { borderColor: line }]}>
          <Text kind={named ? 'strong' : 'value'} numberOfLines={2} style={!named && styles.right}>
            {orDash(cell)}
          </Text>
        </View>
      ))}
    </View>
  );
}

/** A table of prices. Its first column stays in sight while the others scroll sideways. */
export function PriceTable({ columns: [names, ...others] }: { columns: Column[] }) {
  const { line } = useColors();
  if (!names) return null;
  return (
    <View style={[styles.table, { borderColor: line }]}>
      <TableColumn {...names} named />
      <ScrollView horizontal contentContainerStyle={styles.others}>
        {others.map((column, index) => (
          <TableColumn key={index} {...column} />
        ))}
      </ScrollView>
    </View>
  );
}

// the rows of the two halves stand side by side, so all are of one height: two lines, also of Myanmar text
const ROW = 56;

const styles = StyleSheet.create({
  table: { flexDirection: 'row', borderWidth: 1, borderRadius: radius.card, overflow: 'hidden' },
  others: { flexGrow: 1 },
  names: { width: '35%' },
  values: { flexGrow: 1, minWidth: 88, borderLeftWidth: 1 },
  cell: { height: ROW, justifyContent: 'center', paddingHorizontal: spacing.small },
  ruled: { borderTopWidth: 1 },
  right: { textAlign: 'right' },
});
