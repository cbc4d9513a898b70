import { StyleSheet, View } from 'react-native';

import { countPoints, useTexts } from '@/core/i18n/texts';
import { useSignedIn } from '@/core/session/session';
import { isBlank, orDash } from '@/core/text';
import { Text } from '@/core/ui/Text';
import { radius, spacing, useColors } from '@/core/ui/theme';
import { priceKinds, priceText, type KindsOf, type PriceKind } from './prices';
import type { FuelPrice } from './records';

/** A row for each product, and a column for each kind of price that any of them has. */
export function PriceTable({ prices, kindsOf }: { prices: FuelPrice[]; kindsOf: KindsOf }) {
  const t = useTexts();
  const signedIn = useSignedIn();
  const { soft, line } = useColors();
  const rows = prices.map((price) => ({ price, kinds: kindsOf(price, signedIn) }));
  const columns = (Object.keys(priceKinds) as PriceKind[]).filter((kind) =>
    rows.some(({ kinds }) => kinds.includes(kind)),
  );
  if (rows.length === 0) return null;
  return (
    <View style={[styles.table, { borderColor: line }]}>
      <View style={[styles.row, { backgroundColor: soft }]}>
        <Text kind="label" style={styles.product}>
          {t('type')}
        </Text>
        {columns.map((kind) => (
          <View key={kind} style={styles.price}>
            <Text kind="label">{t(priceKinds[kind].label)}</Text>
            <Text kind="note">{t('kyat_liter')}</Text>
          </View>
        ))}
      </View>
      {rows.map(({ price, kinds }, index) => (
        <View key={index} style={[styles.row, index > 0 && styles.ruled, { borderColor: line }]}>
          <Text kind="strong" style={styles.product}>
            {orDash(price.product)}
          </Text>
          {columns.map((kind) => {
            const { price: field, point } = priceKinds[kind];
            const points = kinds.includes(kind) && point ? price[point] : '';
            return (
              <View key={kind} style={styles.price}>
                <Text kind="title">{kinds.includes(kind) ? priceText(price[field]) : '-'}</Text>
                {!isBlank(points) && <Text kind="note">{countPoints(t, points, 'point_liter')}</Text>}
              </View>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  table: { borderWidth: StyleSheet.hairlineWidth, borderRadius: radius.button, overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.tiny,
  },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth },
  product: { flex: 1 },
  price: { width: '28%', alignItems: 'flex-end' },
});
