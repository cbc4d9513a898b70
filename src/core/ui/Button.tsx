import { ActivityIndicator, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from './Icon';
import type { IconName } from './icons';
import { Text } from './Text';
import { radius, spacing, useFill, useInk, type AnyColor } from './theme';
import { Touchable } from './Touchable';
import { useAfterRender } from './useAfterRender';

type Props = {
  label: string;
  onPress: () => void;
  /** Filled for the page's main action, outlined beside it, plain for what matters least. */
  look?: 'filled' | 'outlined' | 'plain';
  color?: AnyColor;
  icon?: IconName;
  disabled?: boolean;
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function Button({ label, onPress, look = 'filled', color = 'brand', icon, disabled, busy, style }: Props) {
  const fill = useFill();
  const ink = useInk();
  const press = useAfterRender(onPress);
  const off = disabled === true || busy === true;
  const front = ink(look === 'filled' ? 'onBrand' : off ? 'quiet' : color);
  // a busy button keeps its label, but transparent, so that it keeps its size
  const written = busy ? 'transparent' : front;
  return (
    <Touchable
      // without this label, Android's screen reader would only say "busy" while the button is busy
      accessibilityLabel={label}
      aria-busy={busy}
      disabled={off}
      onPress={press}
      style={[
        styles.button,
        icon && styles.withIcon,
        look === 'filled' && { backgroundColor: fill(disabled && !busy ? 'off' : color) },
        look === 'outlined' && { borderWidth: 1, borderColor: front },
        style,
      ]}
    >
      {icon && <Icon name={icon} size={20} color={written} />}
      <Text kind="strong" color={written} center style={styles.label}>
        {label}
      </Text>
      {busy && <ActivityIndicator size="small" color={front} style={styles.turning} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    minWidth: 88,
    maxWidth: '100%',
    borderRadius: radius.button,
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.small,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.small,
  },
  // leaves the label room for a whole syllable where two buttons share a narrow line
  withIcon: { paddingHorizontal: spacing.medium },
  label: { flexShrink: 1, fontSize: 15 },
  turning: { position: 'absolute' },
});
