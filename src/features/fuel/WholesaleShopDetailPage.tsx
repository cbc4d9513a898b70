import { StyleSheet, View } from 'react-native';

import { customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import { useTexts } from '@/core/i18n/texts';
import { resetToPage } from '@/core/navigation/navigation';
import { ApiStateView } from '@/core/page/ApiStateView';
import { Page } from '@/core/page/Page';
import { useResult } from '@/core/page/useResult';
import { EmptySlipView } from '@/core/ui/loading/statusViews';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import { FuelPriceTable } from './FuelPriceTable';
import { wholesaleKinds } from './prices';
import { ShopResponse } from './records';
import { SellerContact } from './SellerContact';
import { ShopPhoto } from './ShopCard';

const shopAddress = (id: string) => path`wholesale-shop/${id}`;

/** A wholesale shop: its prices and how to reach it. Nothing is ordered in the app here. */
export default function WholesaleShopDetailPage({ shopId }: { shopId: string }) {
  const t = useTexts();
  const { result, reload } = useResult(customer, shopAddress(shopId), ShopResponse, { keepFresh: true });
  return (
    <Page
      title={t('choose_buy')}
      actions={[{ icon: 'home', label: t('home'), onPress: () => resetToPage('KelmFuelPage') }]}
    >
      <ApiStateView result={result} retry={reload}>
        {({ data: shop }) => (
          <View style={styles.body}>
            <Text kind="brandTitle">{t('pricing')}</Text>
            {shop.shop_prices.length === 0 && <EmptySlipView text={t('close_offer')} />}
            <FuelPriceTable prices={shop.shop_prices} kindsOf={wholesaleKinds} />
            <SharedCard flush>
              <View style={styles.head}>
                <ShopPhoto address={shop.shop_profile} />
                <Text kind="brandTitle" style={styles.heading}>
                  {t('seller_info')}
                </Text>
              </View>
              <SellerContact from={shop} who="shop" />
            </SharedCard>
          </View>
        )}
      </ApiStateView>
    </Page>
  );
}

const styles = StyleSheet.create({
  body: { gap: spacing.medium },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.medium },
  heading: { flex: 1 },
});
