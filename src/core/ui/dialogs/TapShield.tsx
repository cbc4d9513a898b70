import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Milliseconds in which a double tap ends. */
const DOUBLE_TAP = 300;

export const doubleTapEnds = () => new Promise<void>((resolve) => setTimeout(resolve, DOUBLE_TAP));

/** Lies over what has just opened until the user can have seen it: the second tap of two is not meant for it. */
export function TapShield({ onGone }: { onGone?: () => void }) {
  const [up, setUp] = useState(true);
  const go = useEffectEvent(() => {
    setUp(false);
    onGone?.();
  });
  useEffect(() => {
    const timer = setTimeout(() => go(), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  // a phone leaves out a view that draws nothing, unless it is told to keep it
  return up && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}
