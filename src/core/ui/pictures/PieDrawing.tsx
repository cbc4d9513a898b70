import { StyleSheet } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

/** Half the disc's radius: with a line as thick as this circle is wide, the circle fills the disc. */
const RADIUS = 25;
const ROUND = 2 * Math.PI * RADIUS;

export type Slice = { value: number; color: string };

/** A disc cut into slices, from the top and clockwise. */
export default function PieDrawing({ slices }: { slices: Slice[] }) {
  const total = slices.reduce((sum, { value }) => sum + value, 0);
  const lengths = slices.map(({ value }) => (value / total) * ROUND);
  return (
    <Svg viewBox="0 0 100 100" style={[StyleSheet.absoluteFill, styles.fromTop]}>
      {slices.map(({ color }, index) => (
        <Circle
          key={index}
          cx={50}
          cy={50}
          r={RADIUS}
          fill="none"
          stroke={color}
          strokeWidth={2 * RADIUS}
          strokeDasharray={[lengths[index]!, ROUND]}
          strokeDashoffset={-lengths.slice(0, index).reduce((sum, length) => sum + length, 0)}
        />
      ))}
    </Svg>
  );
}

const styles = StyleSheet.create({ fromTop: { transform: [{ rotate: '-90deg' }] } });
