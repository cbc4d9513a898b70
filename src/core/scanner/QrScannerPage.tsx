import { StyleSheet, View } from 'react-native';

import { useTexts } from '../i18n/texts';
import type { Close } from '../navigation/pages';
import { Page } from '../page/Page';
import { Text } from '../ui/Text';
import { radius, spacing } from '../ui/theme';
import { QrCamera } from './QrCamera';
import type { Scan } from './scanCode';

/** Closes with the first code that the camera reads. Open it by `scanCode`. */
export default function QrScannerPage({ close }: { close: Close<Scan> }) {
  const t = useTexts();
  return (
    <Page title={t('scan')} scroll={false} padded={false}>
      <View style={styles.view}>
        <QrCamera onScan={close} />
        <View style={styles.guide}>
          <View style={styles.frame}>
            <View style={styles.line} />
          </View>
          <Text kind="strong" color="onBrand">
            {t('scan')}
          </Text>
        </View>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, backgroundColor: '#000000' },
  guide: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.large,
    pointerEvents: 'none',
  },
  frame: {
    width: '85%',
    maxHeight: '85%',
    aspectRatio: 1,
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: '#ffffff',
    borderRadius: radius.card,
  },
  line: { height: 2, backgroundColor: '#18ffff' },
});
