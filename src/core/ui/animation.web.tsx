import { Animated, View, type ViewProps, type ViewStyle } from 'react-native';

export const animate = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: false });

type Style = ViewStyle & Record<string, unknown>;

// A step by step animation would draw the page again for each frame,
// and what is coming under a loading indicator would never get its turn.
const movements: Record<'turn' | 'glow', Style> = {
  turn: { animationKeyframes: { '0%': { transform: 'rotate(0deg)' }, '100%': { transform: 'rotate(360deg)' } }, animationDuration: '1.2s', animationTimingFunction: 'linear', animationIterationCount: 'infinite' },
  glow: { animationKeyframes: { '0%': { opacity: 1 }, '50%': { opacity: 0.45 }, '100%': { opacity: 1 } }, animationDuration: '1.2s', animationIterationCount: 'infinite' },
};

export const Moving = ({ movement, style, ...view }: ViewProps & { movement: keyof typeof movements }) => <View {...view} style={[style, movements[movement]]} />;

const arriving: Style = { animationKeyframes: { '0%': { opacity: 0, transform: 'translateY(24px)' } }, animationDuration: '0.3s', animationFillMode: 'backwards' };
const running: Style = { animationKeyframes: { '100%': { transform: 'translateX(-50%)' } }, animationTimingFunction: 'linear', animationIterationCount: 'infinite' };

export const Arriving = ({ delay, style, ...view }: ViewProps & { delay: number }) => <View {...view} style={[style, arriving, { animationDelay: `${delay}ms` } as Style]} />;
export const Running = ({ seconds, style, ...view }: ViewProps & { seconds: number }) => <View {...view} style={[style, running, { animationDuration: `${seconds}s` } as Style]} />;
