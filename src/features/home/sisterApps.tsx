import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { useRemoteSettings } from '@/core/api/remoteSettings';
import { openApp } from '@/core/device/apps';
import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { settings } from '@/core/settings';
import { isBlank } from '@/core/text';
import { Button } from '@/core/ui/Button';
import { showSheet } from '@/core/ui/dialogs/overlay';
import { showErrorSnackBar } from '@/core/ui/dialogs/snackBar';
import { Text } from '@/core/ui/Text';
import { radius, spacing } from '@/core/ui/theme';

/** The hotel and the resort have apps of their own. For users without those apps, their web pages open. */
const houses = [
  {
    name: 'Kelm Hotel',
    picture: require('../../../assets/icons/kelm_logo.png') as number,
    app: `kelmhotel://${settings.hotelLinkHost}`,
    opensApp: 'kelm_hotel_app_open',
    site: 'kelm_hotel_link',
  },
  {
    name: 'Harlo Resort',
    picture: require('../../../assets/icons/resort.png') as number,
    app: `harloresort://${settings.resortLinkHost}`,
    opensApp: 'harlo_resort_app_open',
    site: 'harlo_resort_link',
  },
] as const;

async function visit({ name, app, opensApp, site }: (typeof houses)[number]) {
  const remote = useRemoteSettings.getState().settings;
  if (remote?.[opensApp] === '1' && (await openApp(app))) return;
  const url = remote?.[site];
  if (isBlank(url)) showErrorSnackBar('');
  else void pushPage('AdminPanelWebView', { url, title: name });
}

function SisterApps({ close }: { close: () => void }) {
  const t = useTexts();
  return houses.map((house) => (
    <View key={house.name} style={styles.house}>
      <Image source={house.picture} style={styles.picture} />
      <View style={styles.side}>
        <Text kind="menu">{house.name}</Text>
        <Button
          label={t('continue')}
          onPress={() => {
            close();
            void visit(house);
          }}
        />
      </View>
    </View>
  ));
}

export const showSisterApps = () => showSheet('sister apps', (close) => <SisterApps close={() => close()} />);

const styles = StyleSheet.create({
  house: { flexDirection: 'row', alignItems: 'center', gap: spacing.large, paddingVertical: spacing.medium },
  picture: { width: 84, height: 84, borderRadius: radius.card },
  side: { flex: 1, gap: spacing.small },
});
