import { Pressable, StyleSheet, View } from 'react-native';

import { useTexts } from '../../i18n/texts';
import { Icon, IconButton } from '../Icon';
import type { IconName } from '../icons';
import { Text } from '../Text';
import { spacing } from '../theme';
import { FieldFrame, useBoxStyle, type FieldProps } from './FieldFrame';

type Props = FieldProps & {
  value: string | undefined;
  placeholder?: string;
  icon?: IconName;
  disabled?: boolean;
  onPress: () => unknown;
  onClear?: () => void;
};

/** Looks like a field and opens something to choose from. */
export function ChoiceField({ value, placeholder, icon = 'down', disabled, onPress, onClear, ...frame }: Props) {
  const t = useTexts();
  const shown = value || placeholder || t('please_select');
  const box = useBoxStyle(frame.error);
  const clear = value ? onClear : undefined;
  return (
    <FieldFrame {...frame}>
      <View style={[box, disabled && styles.off]}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${frame.label}: ${shown}`}
          disabled={disabled}
          onPress={onPress}
          style={styles.opener}
        >
          <Text kind="value" color={value ? 'text' : 'quiet'} numberOfLines={2} style={styles.chosen}>
            {shown}
          </Text>
          {!clear && <Icon name={icon} size={20} color="quiet" />}
        </Pressable>
        {clear && (
          <View style={styles.clear}>
            <IconButton name="clear" size={20} color="quiet" label={t('clear')} onPress={clear} />
          </View>
        )}
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  opener: { flex: 1, minHeight: 46, flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  chosen: { flex: 1 },
  // the button has a margin of its own
  clear: { marginLeft: -spacing.small, marginRight: -spacing.medium },
  off: { opacity: 0.5 },
});
