import { ActivityIndicator, Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from './Icon';
import type { IconName } from './icons';
import { radius, spacing, useColors, type ColorName } from './theme';
import { Text } from './Text';

type Props = {
  label: string;
  onPress: () => void;
  /** Filled for the page's main action, outlined beside it, plain for what matters least. */
  look?: 'filled' | 'outlined' | 'plain';
  color?: ColorName | (string & {});
  icon?: IconName;
  disabled?: boolean;
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function Button({ label, onPress, look = 'filled', color = 'brand', icon, disabled, busy, style }: Props) {
  const colors: Record<string, string> = useColors();
  const tint = colors[color] ?? color;
  const off = disabled === true || busy === true;
  const front = look === 'filled' ? '#ffffff' : off ? '#9e9e9e' : tint;
  return (
    <Pressable
      accessibilityRole="button"
      aria-busy={busy}
      disabled={off}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        look === 'filled' && { backgroundColor: disabled && !busy ? '#9e9e9e' : tint },
        look === 'outlined' && { borderWidth: 1, borderColor: front },
        pressed && styles.pressed,
        style,
      ]}
    >
      {busy ? <ActivityIndicator size="small" color={front} /> : icon && <Icon name={icon} size={20} color={front} />}
      <Text kind="strong" color={front} center style={styles.label}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 44, minWidth: 88, borderRadius: radius.button, paddingHorizontal: spacing.large, paddingVertical: spacing.small, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.small },
  pressed: { opacity: 0.7 },
  label: { flexShrink: 1, fontSize: 15 },
});
