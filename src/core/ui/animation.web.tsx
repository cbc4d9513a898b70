import { Animated, View, type ViewProps, type ViewStyle } from 'react-native';

export const animate = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: false });

type Styles = Record<'turn' | 'glow', ViewStyle & Record<string, unknown>>;

// A step by step animation would draw the page again for each frame,
// and what is coming under a loading indicator would never get its turn.
const movements: Styles = {
  turn: { animationKeyframes: { '0%': { transform: 'rotate(0deg)' }, '100%': { transform: 'rotate(360deg)' } }, animationDuration: '1.2s', animationTimingFunction: 'linear', animationIterationCount: 'infinite' },
  glow: { animationKeyframes: { '0%': { opacity: 1 }, '50%': { opacity: 0.45 }, '100%': { opacity: 1 } }, animationDuration: '1.2s', animationIterationCount: 'infinite' },
};

export const Moving = ({ movement, style, ...view }: ViewProps & { movement: keyof Styles }) => <View {...view} style={[style, movements[movement]]} />;
