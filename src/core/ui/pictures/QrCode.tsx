import { StyleSheet, View } from 'react-native';

import { fetched } from '../../lazyPart';

const QrCodeDrawing = fetched(async () => (await import('./drawings')).QrCodeDrawing, null);

/** A code for somebody else to scan: dark on white in every theme, and wide enough for a poor camera. */
export const QrCode = ({ text, label }: { text: string; label: string }) => (
  <View
    accessible
    accessibilityRole="image"
    accessibilityLabel={label}
    accessibilityIgnoresInvertColors
    style={styles.code}
  >
    <QrCodeDrawing text={text} />
  </View>
);

const styles = StyleSheet.create({
  code: { width: '100%', minWidth: 260, maxWidth: 340, aspectRatio: 1, backgroundColor: '#ffffff' },
});
