import { Pressable, StyleSheet, View } from 'react-native';

import { Icon } from '../Icon';
import { Text } from '../Text';
import { spacing } from '../theme';
import { FieldFrame, type FieldProps } from './FieldFrame';

type Props<Value> = FieldProps & {
  value: Value | undefined;
  options: { value: Value; label: string }[];
  onChange: (value: Value) => void;
};

/** Two or three answers of which one holds, side by side. For more, `choose` opens a list. */
export function RadioField<Value extends string | number | boolean>({
  value,
  options,
  onChange,
  ...frame
}: Props<Value>) {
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
            style={styles.option}
          >
            <Icon
              name={option.value === value ? 'chosen' : 'unchosen'}
              color={option.value === value ? 'brand' : 'quiet'}
            />
            <Text kind="value" style={styles.label}>
              {option.label}
            </Text>
          </Pressable>
        ))}
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  options: { flexDirection: 'row' },
  option: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  label: { flexShrink: 1 },
});
