import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { useTexts } from '../i18n/texts';
import { Text } from '../ui/Text';
import { spacing, useColors } from '../ui/theme';

/** The line at the top of a page that says that there is no internet. */
export function OfflineStrip() {
  const t = useTexts();
  return (
    <View style={[styles.strip, { backgroundColor: useColors().soft }]} accessibilityRole="alert">
      <Image source={require('../../../assets/icon/spinner.gif')} style={styles.spinner} />
      <Text kind="note" color="danger">
        {t('no_internet')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    gap: spacing.small,
    padding: spacing.tiny,
  },
  spinner: { width: 25, height: 21 },
});
