import { Pressable, StyleSheet, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

type Props = Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> };

/** Milliseconds that a finger rests on a row before it counts as a press: a scroll begins with a touch, too. */
const PRESS_DELAY = 100;

/** Whatever can be pressed: it fades while it is. */
export const Touchable = ({ style, ...rest }: Props) => (
  <Pressable
    accessibilityRole="button"
    unstable_pressDelay={PRESS_DELAY}
    {...rest}
    style={({ pressed }) => [style, pressed && styles.pressed]}
  />
);

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
