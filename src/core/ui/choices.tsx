import { Pressable, StyleSheet, View } from 'react-native';

import { FieldFrame, type FrameProps } from './FormField';
import { Icon } from './Icon';
import { useShownWhenRefused } from './refusedFields';
import { Text } from './Text';
import { spacing } from './theme';

type CheckFieldProps = { label: string; checked: boolean; onChange: (checked: boolean) => void; error?: string | string[] };

/** A box to tick, such as for the agreement to the terms. */
export function CheckField({ label, checked, onChange, error }: CheckFieldProps) {
  const message = Array.isArray(error) ? error[0] : error;
  return (
    <View ref={useShownWhenRefused(error)}>
      <Pressable accessibilityRole="checkbox" accessibilityLabel={label} aria-checked={checked} onPress={() => onChange(!checked)} style={styles.choice}>
        <Icon name={checked ? 'checked' : 'unchecked'} color={message ? 'danger' : checked ? 'brand' : 'quiet'} />
        <Text kind="value" style={styles.label}>{label}</Text>
      </Pressable>
      {message && <Text kind="note" color="danger" accessibilityRole="alert">{message}</Text>}
    </View>
  );
}

type RadioFieldProps<Value> = Omit<FrameProps, 'children'> & { value: Value | undefined; options: { value: Value; label: string }[]; onChange: (value: Value) => void };

/** Two or three answers of which one holds, side by side. For more, `choose` opens a list. */
export function RadioField<Value extends string | number | boolean>({ value, options, onChange, ...frame }: RadioFieldProps<Value>) {
  return (
    <FieldFrame {...frame}>
      <View style={styles.options} accessibilityRole="radiogroup" accessibilityLabel={frame.label}>
        {options.map((option) => (
          <Pressable
            key={option.label}
            accessibilityRole="radio"
            accessibilityLabel={option.label}
            aria-checked={option.value === value}
            onPress={() => onChange(option.value)}
            style={[styles.choice, styles.option]}
          >
            <Icon name={option.value === value ? 'chosen' : 'unchosen'} color={option.value === value ? 'brand' : 'quiet'} />
            <Text kind="value" style={styles.label}>{option.label}</Text>
          </Pressable>
        ))}
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  options: { flexDirection: 'row' },
  choice: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  option: { flex: 1 },
  label: { flexShrink: 1 },
});
