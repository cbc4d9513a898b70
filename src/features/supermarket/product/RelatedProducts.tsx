import { FlatList, StyleSheet, View } from 'react-native';

import { useTexts } from '@/core/i18n/texts';
import { Button } from '@/core/ui/Button';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import { ProductTile } from '../ProductTile';
import type { SupermarketProduct } from '../records';

export function RelatedProducts({ products, onAll }: { products: SupermarketProduct[]; onAll: () => void }) {
  const t = useTexts();
  return (
    <View>
      <View style={styles.title}>
        <Text kind="brandTitle">{t('related_products')}</Text>
        <Button label={t('all')} look="plain" onPress={onAll} />
      </View>
      <FlatList
        horizontal
        data={products}
        renderItem={({ item }) => <ProductTile product={item} look="card" />}
        showsHorizontalScrollIndicator={false}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', padding: spacing.large },
});
