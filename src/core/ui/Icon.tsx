import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { Pressable, StyleSheet } from 'react-native';

import { icons, type IconName } from './icons';
import { useColors, type ColorName } from './theme';

type IconProps = { name: IconName; size?: number; color?: ColorName | (string & {}) };

export function Icon({ name, size = 24, color = 'bar' }: IconProps) {
  const colors: Record<string, string> = useColors();
  return <MaterialCommunityIcons name={icons[name]} size={size} color={colors[color] ?? color} />;
}

/** An icon to press. The label is what a screen reader says. */
export function IconButton({ label, onPress, disabled, ...icon }: IconProps & { label: string; onPress: () => void; disabled?: boolean }) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
      hitSlop={4}
      style={({ pressed }) => [styles.target, { opacity: disabled ? 0.4 : pressed ? 0.6 : 1 }]}
    >
      <Icon {...icon} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  target: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
