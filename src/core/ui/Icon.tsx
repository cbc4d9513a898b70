import { StyleSheet, Text } from 'react-native';

import letters from '../../../assets/app/icons.json';
import { iconFont } from './font';
import type { IconName } from './icons';
import { useInk, type AnyColor } from './theme';
import { Touchable } from './Touchable';
import { useAfterRender } from './useAfterRender';

type IconProps = { name: IconName; size?: number; color?: AnyColor };

export function Icon({ name, size = 24, color = 'bar' }: IconProps) {
  const ink = useInk();
  // an icon is a letter of a font, which a screen reader would try to read.
  // In a bold text, Android would look for a bold icon font and show an empty box
  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      selectable={false}
      style={{ fontFamily: iconFont, fontWeight: 'normal', fontSize: size, color: ink(color) }}
    >
      {String.fromCodePoint(letters[name])}
    </Text>
  );
}

/** An icon to press. The label is what a screen reader says. */
export function IconButton({
  label,
  onPress,
  disabled,
  ...icon
}: IconProps & { label: string; onPress: () => void; disabled?: boolean }) {
  const press = useAfterRender(onPress);
  return (
    <Touchable
      accessibilityLabel={label}
      disabled={disabled}
      onPress={press}
      hitSlop={4}
      style={[styles.target, disabled && styles.off]}
    >
      <Icon {...icon} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  target: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.4 },
});
