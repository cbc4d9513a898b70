import { StyleSheet, View } from 'react-native';

import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { spacing, useWindow } from '@/core/ui/theme';
import { Touchable } from '@/core/ui/Touchable';
import { CategoryTile } from './CategoryTile';
import { PartHeading } from './PartHeading';
import { openCategory } from './productLists';
import type { MarketCategory } from './records';

/** The greatest width of a category, at the normal text size. */
const WIDEST = 85;

/** The categories that the service has chosen for the home page, with a link to all categories. */
export function CategoryMenu({ categories }: { categories: MarketCategory[] }) {
  const t = useTexts();
  const { width, fontScale } = useWindow();
  const inRow = Math.ceil((width - 2 * spacing.small) / (WIDEST * fontScale));
  return (
    <View>
      <PartHeading title={t('categories')} onAll={() => void pushPage('ProductCategoryPage')} />
      <View style={styles.menu}>
        {categories.map((category, place) => (
          <Touchable
            key={place}
            onPress={() => void openCategory(category)}
            style={[styles.category, { width: `${100 / inRow}%` }]}
          >
            <CategoryTile name={category.name} icon={category.icon} />
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  menu: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: spacing.small },
  category: { padding: spacing.tiny, paddingBottom: spacing.small },
});
