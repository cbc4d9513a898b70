import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { useColors } from '@/core/ui/theme';

/** Width to height. */
export const COVER = 5 / 7;

/** A book that stands a little turned, with its spine; as wide as its place. */
export function BookCover({ address }: { address: string | undefined }) {
  const { soft } = useColors();
  return (
    <View style={[styles.book, { backgroundColor: soft }]}>
      <Image source={address} style={StyleSheet.absoluteFill} contentFit="cover" recyclingKey={address} accessible={false} />
      <View style={styles.spine} />
    </View>
  );
}

const styles = StyleSheet.create({
  book: { aspectRatio: COVER, borderRadius: 3, overflow: 'hidden', transform: [{ perspective: 900 }, { rotateY: '-8deg' }] },
  spine: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 9, backgroundColor: '#00000040', borderRightWidth: 1, borderColor: '#ffffff40' },
});
