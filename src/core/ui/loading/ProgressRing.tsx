import { StyleSheet, View } from 'react-native';

import { Text } from '../Text';
import { useColors } from '../theme';
import { LoadingIndicator } from './LoadingIndicator';

/** Shows how much is done, from 0 to 1. Without a `fraction` the ring only turns. */
export function ProgressRing({ fraction, size = 100 }: { fraction: number | undefined; size?: number }) {
  const colors = useColors();
  if (fraction === undefined) return <LoadingIndicator size={size / 2} />;
  const percent = Math.round(fraction * 100);
  const circle = { width: size, height: size, borderRadius: size, borderWidth: size / 16 };
  // each half of the ring turns out from behind the middle line
  const half = (side: 'left' | 'right', degrees: number) => (
    <View style={[styles.half, { [side]: 0 }]}>
      <View
        style={[
          styles.arc,
          circle,
          {
            [side]: 0,
            borderTopColor: colors.brand,
            borderRightColor: colors.brand,
            transform: [{ rotate: `${degrees}deg` }],
          },
        ]}
      />
    </View>
  );
  return (
    <View
      style={{ width: size, height: size }}
      accessibilityRole="progressbar"
      accessibilityValue={{ now: percent, min: 0, max: 100 }}
    >
      <View style={[StyleSheet.absoluteFill, circle, { borderColor: colors.soft }]} />
      {half('right', Math.min(fraction, 0.5) * 360 - 135)}
      {half('left', Math.max(fraction, 0.5) * 360 - 135)}
      <View style={[StyleSheet.absoluteFill, styles.figure]}>
        <Text kind="strong">{percent}%</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  half: { position: 'absolute', top: 0, width: '50%', height: '100%', overflow: 'hidden' },
  arc: { position: 'absolute', borderColor: 'transparent' },
  figure: { alignItems: 'center', justifyContent: 'center' },
});
