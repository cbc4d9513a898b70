import { Pressable, StyleSheet, View } from 'react-native';

import { Icon } from '../Icon';
import { Text, type TextKind } from '../Text';
import { spacing } from '../theme';
import { FieldError, type FieldProps } from './FieldFrame';
import { useShownWhenRefused } from './useShownWhenRefused';

type Props = Pick<FieldProps, 'label' | 'error'> & {
  checked: boolean;
  onChange: (checked: boolean) => void;
  /** The label's text style, where the label is also a heading. */
  kind?: TextKind;
};

/** A box to tick, such as for the agreement to the terms. */
export function CheckField({ label, checked, onChange, error, kind = 'value' }: Props) {
  return (
    <View ref={useShownWhenRefused(error)}>
      <Pressable
        accessibilityRole="checkbox"
        accessibilityLabel={label}
        aria-checked={checked}
        onPress={() => onChange(!checked)}
        style={styles.choice}
      >
        <Icon name={checked ? 'checked' : 'unchecked'} color={error?.length ? 'danger' : checked ? 'brand' : 'quiet'} />
        <Text kind={kind} style={styles.label}>
          {label}
        </Text>
      </Pressable>
      <FieldError error={error} />
    </View>
  );
}

const styles = StyleSheet.create({
  choice: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  label: { flexShrink: 1 },
});
