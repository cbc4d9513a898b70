import { StyleSheet, View } from 'react-native';

import { phrase, useTexts } from '@/core/i18n/texts';
import { isBlank } from '@/core/text';
import { Icon } from '@/core/ui/Icon';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import type { OrderForm, Shop } from './records';

const icons = { name: 'fuel', phone: 'call', email: 'mail', city: 'city', address: 'location' } as const;

type Props = { from: Shop | OrderForm } & ({ who: 'shop'; email?: never } | { who: 'seller'; email?: true });

/** Who sells and how to reach them. In place of a missing value, the name of its field shows. */
export function SellerContact({ from, who, email }: Props) {
  const t = useTexts();
  const fields = [
    ['name', from[`${who}_name`]],
    ['phone', from[`${who}_phone`]],
    ...(email ? [['email', from.seller_email] as const] : []),
    ['city', from[`${who}_city`]],
    ['address', from[`${who}_address`]],
  ] as const;
  return fields.map(([field, value]) => (
    <View key={field} style={styles.row}>
      <Icon name={icons[field]} size={20} color="brand" />
      {isBlank(value) ? (
        <Text color="quiet" style={styles.value}>
          {field === 'name' ? t('shop_name') : phrase(t('shop'), t(field))}
        </Text>
      ) : (
        <Text selectable style={styles.value}>
          {value}
        </Text>
      )}
    </View>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.medium, minHeight: 36 },
  value: { flex: 1 },
});
