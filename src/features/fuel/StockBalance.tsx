import { StyleSheet, View } from 'react-native';

import type { StockBalanceTable } from '@/core/api/sharedRecords';
import { useTexts } from '@/core/i18n/texts';
import { orDash } from '@/core/text';
import { Section } from '@/core/ui/Section';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';

/** What the seller has left of each product: two in a line. */
export function StockBalance({ table }: { table: StockBalanceTable | undefined }) {
  const t = useTexts();
  return (
    <Section title={t('remain_stock_balance')}>
      {table && (
        <SharedCard flush style={styles.products}>
          {table.thead.map((head, column) => (
            <View key={column} style={styles.product}>
              <Text kind="label">{orDash(head)}</Text>
              <Text kind="value">{orDash(table.tbody[column])}</Text>
            </View>
          ))}
        </SharedCard>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  products: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.small },
  // the two amounts of a line stand at the same height, even if one of the names wraps
  product: { width: '50%', justifyContent: 'space-between', paddingRight: spacing.small },
});
