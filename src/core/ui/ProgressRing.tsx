import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { LoadingIndicator } from './LoadingIndicator';
import { Text } from './Text';
import { useColors } from './theme';

/** How much is done, from 0 to 1; it only turns while that is not known. */
export function ProgressRing({ fraction, size = 100 }: { fraction: number | undefined; size?: number }) {
  const colors = useColors();
  if (fraction === undefined) return <LoadingIndicator size={size / 2} />;
  const line = size / 16;
  const circle = { cx: size / 2, cy: size / 2, r: (size - line) / 2, fill: 'none', strokeWidth: line };
  const length = 2 * Math.PI * circle.r;
  const percent = Math.round(fraction * 100);
  return (
    <View style={{ width: size, height: size }} accessibilityRole="progressbar" accessibilityValue={{ now: percent, min: 0, max: 100 }}>
      <Svg width={size} height={size}>
        <Circle {...circle} stroke={colors.soft} />
        <Circle {...circle} stroke={colors.brand} strokeDasharray={[length * fraction, length]} transform={`rotate(-90 ${size / 2} ${size / 2})`} />
      </Svg>
      <View style={[StyleSheet.absoluteFill, styles.figure]}><Text kind="strong">{percent}%</Text></View>
    </View>
  );
}

const styles = StyleSheet.create({ figure: { alignItems: 'center', justifyContent: 'center' } });
