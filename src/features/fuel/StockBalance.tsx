import { ScrollView, StyleSheet, View } from 'react-native';

import type { StockBalanceTable } from '@/core/api/sharedRecords';
import { useTexts } from '@/core/i18n/texts';
import { orDash } from '@/core/text';
import { Section } from '@/core/ui/Section';
import { Text } from '@/core/ui/Text';
import { radius, spacing, useColors } from '@/core/ui/theme';

/** What the seller has left of each product: a column for each. */
export function StockBalance({ table }: { table: StockBalanceTable | undefined }) {
  const t = useTexts();
  const { line, soft } = useColors();
  return (
    <Section title={t('remain_stock_balance')}>
      {table && (
        <ScrollView horizontal>
          <View style={[styles.table, { borderColor: line }]}>
            {table.thead.map((head, column) => (
              <View key={column} style={[styles.column, { borderColor: line }]}>
                <View style={{ backgroundColor: soft }}>
                  <Text kind="label" color="text" center style={styles.cell}>
                    {orDash(head)}
                  </Text>
                </View>
                <Text kind="value" center style={styles.cell}>
                  {orDash(table.tbody[column])}
                </Text>
              </View>
            ))}
          </View>
        </ScrollView>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  table: { flexDirection: 'row', borderWidth: 1, borderRadius: radius.button, overflow: 'hidden' },
  column: { width: 140, borderRightWidth: StyleSheet.hairlineWidth },
  cell: { padding: spacing.small },
});
