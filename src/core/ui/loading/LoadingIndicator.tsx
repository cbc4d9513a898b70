import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { useTexts } from '../../i18n/texts';
import { Moving } from '../animation';
import { useColors } from '../theme';

/** The mark with two arcs turning round it. */
export function LoadingIndicator({ size = 40 }: { size?: number }) {
  const t = useTexts();
  const { brand } = useColors();
  const circle = { width: size, height: size, borderRadius: size };
  return (
    <View accessible accessibilityRole="progressbar" accessibilityLabel={t('loading')} style={styles.place}>
      <Image source={require('../../../../assets/icons/loading.png')} style={circle} />
      <Moving movement="turn" style={[styles.ring, circle, { borderTopColor: brand, borderBottomColor: brand }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { padding: 8, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', borderWidth: 2, borderColor: 'transparent' },
});
