import { StyleSheet, View } from 'react-native';

import { customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import { usePagedList } from '@/core/api/usePagedList';
import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { isBlank, known } from '@/core/text';
import { Moving } from '@/core/ui/animation';
import { PagedList } from '@/core/ui/loading/PagedList';
import { Page } from '@/core/ui/page/Page';
import { Picture } from '@/core/ui/pictures/Picture';
import { UserAvatar } from '@/core/ui/pictures/UserAvatar';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { radius, spacing, useColors } from '@/core/ui/theme';
import { MarketShopPage, type MarketShop } from './records';
import { useGridColumns } from './useGridColumns';

export default function OfficialStoreListPage() {
  const t = useTexts();
  const columns = useGridColumns();
  const list = usePagedList(customer, path`super-market/official-store`, MarketShopPage, { id: ({ uuid }) => uuid });
  return (
    <Page title={t('official_store')} scroll={false} padded={false}>
      <PagedList
        list={list}
        columns={columns}
        renderItem={(store) => <StoreCard store={store} />}
        loadingView={<StoreCardsPlaceholder columns={columns} />}
      />
    </Page>
  );
}

function StoreCard({ store: { uuid, name, city, profile, cover_photo: cover } }: { store: MarketShop }) {
  const { card } = useColors();
  return (
    <SharedCard flush onPress={() => void pushPage('OfficialStoreDetailPage', { shopId: uuid })} style={styles.card}>
      <View style={styles.cover}>{!isBlank(cover) && <Picture address={cover} style={StyleSheet.absoluteFill} />}</View>
      <View style={[styles.avatar, { borderColor: card }]}>
        <UserAvatar address={profile} size={50} />
      </View>
      <Text kind="strong" center numberOfLines={1}>
        {known(name)}
      </Text>
      <Text kind="value" color="warning" center numberOfLines={1}>
        {known(city)}
      </Text>
    </SharedCard>
  );
}

function StoreCardsPlaceholder({ columns }: { columns: number }) {
  const { soft: backgroundColor } = useColors();
  return (
    <Moving movement="glow" style={styles.coming} accessibilityRole="progressbar" accessibilityLabel="Loading">
      {Array.from({ length: 3 * columns }, (_, index) => (
        <View key={index} style={{ width: `${100 / columns}%` }}>
          <View style={[styles.card, styles.block, { backgroundColor }]} />
        </View>
      ))}
    </Moving>
  );
}

const styles = StyleSheet.create({
  card: { margin: 5, padding: 0, paddingBottom: spacing.medium, alignItems: 'center' },
  cover: { width: '100%', height: 105 },
  avatar: { marginTop: -30, borderWidth: 3, borderRadius: 30 },
  coming: { flexDirection: 'row', flexWrap: 'wrap' },
  block: { height: 190, borderRadius: radius.card },
});
