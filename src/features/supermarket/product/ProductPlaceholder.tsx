import { StyleSheet, View } from 'react-native';

import { Moving } from '@/core/ui/animation';
import { radius, spacing, useColors } from '@/core/ui/theme';
import { usePictureHeight } from './ProductPictures';

/** Grey blocks in place of the picture and the texts, while the product loads. */
export function ProductPlaceholder() {
  const { soft: backgroundColor } = useColors();
  const height = usePictureHeight();
  return (
    <Moving movement="glow">
      <View style={{ height, backgroundColor }} />
      <View style={styles.blocks}>
        {[64, 28, 28, 90, 120].map((high, index) => (
          <View key={index} style={[styles.block, { height: high, backgroundColor }]} />
        ))}
      </View>
    </Moving>
  );
}

const styles = StyleSheet.create({
  blocks: { padding: spacing.large, gap: spacing.medium },
  block: { borderRadius: radius.card },
});
