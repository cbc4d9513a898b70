import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { fetched } from '../../lazyPart';
import { animate } from '../animation';
import type { Slice } from './PieDrawing';

const PieDrawing = fetched(async () => (await import('./drawings')).PieDrawing, null);

/** Hidden from screen readers, since the page also writes what the slices mean. */
export function PieChart({ slices, size }: { slices: Slice[]; size: number }) {
  const [step] = useState(() => new Animated.Value(0));
  useEffect(() => animate(step, 1, 800).start(), [step]);
  const turned = step.interpolate({ inputRange: [0, 1], outputRange: ['-180deg', '0deg'] });
  return (
    <Animated.View
      aria-hidden
      style={[
        styles.disc,
        { width: size, height: size, opacity: step, transform: [{ rotate: turned }, { scale: step }] },
      ]}
    >
      <PieDrawing slices={slices} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ disc: { alignSelf: 'center' } });
