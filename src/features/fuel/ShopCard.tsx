import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { useIsGuest, useToken } from '@/core/session/session';
import { isBlank } from '@/core/text';
import { Button } from '@/core/ui/Button';
import { Picture } from '@/core/ui/pictures/Picture';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import { channels, type ListChannel, type ListSettings } from './channels';
import { FuelPriceTable } from './FuelPriceTable';
import { askToLoginAt } from './guests';
import { listLines, retailKinds, wholesaleKinds } from './prices';
import { PriceTiles } from './PriceTiles';
import type { FuelPrice, ShopListItem } from './records';
import { sellerName } from './sellerName';

const station: number = require('../../../assets/icon/gas.png');

export const ShopPhoto = ({ address }: { address: string }) => (
  <Picture address={address} missing={station} style={styles.photo} />
);

const pricesOf: Record<ListChannel, (prices: FuelPrice[]) => ReactElement> = {
  retail: (prices) => <FuelPriceTable prices={prices} kindsOf={retailKinds} />,
  wholesale: (prices) => <FuelPriceTable prices={prices} kindsOf={wholesaleKinds} />,
  doorToDoor: (prices) => <PriceTiles prices={prices} linesOf={listLines.doorToDoor} />,
  terminal: (prices) => <PriceTiles prices={prices} linesOf={listLines.terminal} />,
};

/** A shop or seller of a price list: its prices, and the way to buy. */
export function ShopCard({ channel, shop }: { channel: ListChannel; shop: ShopListItem }) {
  const t = useTexts();
  const isGuest = useIsGuest();
  const token = useToken('customer');
  const { shopPage, guestLogin, guestsLook }: ListSettings = channels[channel].list;
  const shopId = shop.shop_id || shop.seller_id;
  const opens = shop.show_choose_product_btn && (!isGuest || guestsLook);
  // a customer whose sign-in has expired logs in on the shop's page, or here if that page cannot be opened
  const asksLogin = (isGuest || (!token && !opens)) && guestLogin;
  return (
    <SharedCard style={styles.card}>
      <View style={styles.row}>
        <ShopPhoto address={shop.shop_photo || shop.seller_photo} />
        <View style={styles.grow}>
          <Text kind="brandTitle">{sellerName(shop)}</Text>
          {!isBlank(shop.city_name) && (
            <Text kind="value" color="quiet">
              {shop.city_name}
            </Text>
          )}
        </View>
      </View>
      {pricesOf[channel]([...shop.shop_prices, ...shop.wso_prices])}
      {(asksLogin || opens) && (
        <View style={styles.buttons}>
          {asksLogin && (
            <Button
              label={t(asksLogin)}
              look="outlined"
              icon="login"
              style={styles.button}
              onPress={() => askToLoginAt(channel, shopId)}
            />
          )}
          {opens && (
            <Button label={t('choose_buy')} style={styles.button} onPress={() => pushPage(shopPage, { shopId })} />
          )}
        </View>
      )}
    </SharedCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.small },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.medium },
  grow: { flex: 1 },
  // the buttons stand one below the other where they would be too narrow for a word
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.medium },
  button: { flexGrow: 1 },
  photo: { width: 50, height: 50, borderRadius: 8 },
});
