import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet } from 'react-native';

import { icons, type IconName } from './icons';
import { useInk, type AnyColor } from './theme';
import { Touchable } from './Touchable';

type IconProps = { name: IconName; size?: number; color?: AnyColor };

export function Icon({ name, size = 24, color = 'bar' }: IconProps) {
  const ink = useInk();
  // an icon is a letter of its font, which a screen reader would try to read
  return <MaterialCommunityIcons name={icons[name]} size={size} color={ink(color)} aria-hidden />;
}

/** An icon to press. The label is what a screen reader says. */
export function IconButton({
  label,
  onPress,
  disabled,
  ...icon
}: IconProps & { label: string; onPress: () => void; disabled?: boolean }) {
  return (
    <Touchable
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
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
