import { StyleSheet, View } from 'react-native';

import { Picture } from '@/core/ui/pictures/Picture';

/** Width divided by height. */
export const COVER = 5 / 7;

/** The cover of a book with its spine, slightly turned. It fills the width of its parent. */
export function BookCover({ address }: { address: string | undefined }) {
  return (
    <View style={styles.book}>
      <Picture address={address} style={StyleSheet.absoluteFill} />
      <View style={styles.spine} />
    </View>
  );
}

const styles = StyleSheet.create({
  book: {
    aspectRatio: COVER,
    borderRadius: 3,
    overflow: 'hidden',
    transform: [{ perspective: 900 }, { rotateY: '-8deg' }],
  },
  spine: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    width: 9,
    backgroundColor: '#00000040',
    borderRightWidth: 1,
    borderColor: '#ffffff40',
  },
});
