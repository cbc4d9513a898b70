import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Text } from './Text';
import { spacing, useColors } from './theme';

/** The strip over a page that is shown without internet. */
export function SpinnerIndicator({ text }: { text: string }) {
  return (
    <View style={[styles.strip, { backgroundColor: useColors().soft }]} accessibilityRole="alert">
      <Image source={require('../../../assets/icon/spinner.gif')} style={styles.spinner} />
      <Text kind="note" color="danger">{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', gap: spacing.small, padding: spacing.tiny },
  spinner: { width: 25, height: 21 },
});
