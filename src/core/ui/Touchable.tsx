import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

type Props = Omit<PressableProps, 'style' | 'children'> & { style?: StyleProp<ViewStyle>; children?: ReactNode };

/** Milliseconds that a finger rests on a row before it counts as a press: a scroll begins with a touch, too. */
const PRESS_DELAY = 100;

/**
 * Whatever can be pressed: it fades while it is. Without `onPress` it is a plain view: a screen reader would call it a
 * dimmed button, and on an iPhone would not find the buttons in it.
 */
export const Touchable = ({ style, ...rest }: Props) =>
  rest.onPress || rest.onPressIn ? (
    <Pressable
      accessibilityRole="button"
      unstable_pressDelay={PRESS_DELAY}
      {...rest}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    />
  ) : (
    <View style={style}>{rest.children}</View>
  );

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
