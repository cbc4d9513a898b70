import { Pressable, StyleSheet, View } from 'react-native';

import { Icon } from '../Icon';
import { Text } from '../Text';
import { spacing } from '../theme';
import { FieldFrame, type FieldProps } from './FieldFrame';

type Props<Value> = FieldProps & {
  value: Value | undefined;
  options: { value: Value; label: string; /** Explains it in a second line. */ note?: string }[];
  onChange: (value: Value) => void;
};

/** Two or three options to choose one from, side by side, or below each other if they have notes. For more, use `choose`. */
export function RadioField<Value extends string | number | boolean>({
  value,
  options,
  onChange,
  ...frame
}: Props<Value>) {
  const explained = options.some(({ note }) => note);
  return (
    <FieldFrame {...frame}>
      <View style={!explained && styles.options} accessibilityRole="radiogroup" accessibilityLabel={frame.label}>
        {options.map((option) => (
          <Pressable
            key={option.label}
            accessibilityRole="radio"
            accessibilityLabel={option.label}
            aria-checked={option.value === value}
            onPress={() => onChange(option.value)}
            style={[styles.option, !explained && styles.beside]}
          >
            <Icon
              name={option.value === value ? 'chosen' : 'unchosen'}
              color={option.value === value ? 'brand' : 'quiet'}
            />
            <View style={styles.label}>
              <Text kind="value">{option.label}</Text>
              {!!option.note && <Text kind="note">{option.note}</Text>}
            </View>
          </Pressable>
        ))}
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  // one below the other where a label would have no room for a word
  options: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.medium },
  beside: { flexGrow: 1, maxWidth: '100%' },
  option: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  label: { flexShrink: 1 },
});
