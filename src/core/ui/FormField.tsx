import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, TextInput, View, type TextInputProps } from 'react-native';

import { latinDigits } from '../amount';
import { useTexts } from '../i18n/texts';
import { Icon, IconButton } from './Icon';
import type { IconName } from './icons';
import { useShownWhenRefused } from './refusedFields';
import { Text } from './Text';
import { radius, spacing, useColors, useFontFamily } from './theme';

export type FrameProps = {
  label: string;
  /** Marked with a star. */
  required?: boolean;
  /** The messages of the service, or the page's own; the first one shows. */
  error?: string | string[];
  /** Stands under the control, such as what is left of a balance. */
  hint?: string;
  children: ReactNode;
};

/** The label over a control, its star and its error: for anything that is filled in. */
export function FieldFrame({ label, required, error, hint, children }: FrameProps) {
  const message = Array.isArray(error) ? error[0] : error;
  return (
    <View ref={useShownWhenRefused(error)} style={styles.field}>
      <Text kind="label">{label}{required && <Text kind="label" color="danger"> *</Text>}</Text>
      {children}
      {hint && <Text kind="note">{hint}</Text>}
      {!!message && <Text kind="note" color="danger" accessibilityRole="alert">{message}</Text>}
    </View>
  );
}

/** The box that every control of a form stands in. */
export function useBoxStyle(error?: string | string[], focused?: boolean) {
  const { danger, brand, line, card } = useColors();
  return [styles.box, { backgroundColor: card, borderColor: error?.length ? danger : focused ? brand : line }];
}

type Props = Omit<FrameProps, 'children'> & TextInputProps & {
  value: string;
  onChangeText: (text: string) => void;
  icon?: IconName;
  /** Always stands before what is typed, such as the first digits of every phone number. */
  prefix?: string;
  /** Hidden, with a button that shows it. */
  password?: boolean;
  /** For passwords that are shown and hidden together. */
  hidden?: boolean;
  onHiddenChange?: (hidden: boolean) => void;
  /** Stands at the end of the box, such as a unit or a scan button. */
  end?: ReactNode;
};

export function FormField({ label, required, error, hint, icon, prefix, password, hidden: hiddenTogether, onHiddenChange, end, style, multiline, onChangeText, ...input }: Props) {
  const colors = useColors();
  const fontFamily = useFontFamily();
  const t = useTexts();
  const [focused, setFocused] = useState(false);
  const [hiddenAlone, setHiddenAlone] = useState(true);
  const hidden = hiddenTogether ?? hiddenAlone;
  const takesNumbers = input.keyboardType?.endsWith('-pad');
  const shownIcon = icon ?? (password ? (hidden ? 'lock' : 'unlock') : undefined);
  return (
    <FieldFrame label={label} required={required} error={error} hint={hint}>
      <View style={useBoxStyle(error, focused)}>
        {shownIcon && <Icon name={shownIcon} size={20} color="brand" />}
        {prefix && <Text kind="strong">{prefix}</Text>}
        <TextInput
          accessibilityLabel={label}
          placeholderTextColor={colors.quiet}
          autoCapitalize="none"
          autoCorrect={false}
          {...input}
          onChangeText={(typed) => onChangeText(takesNumbers ? latinDigits(typed) : typed)}
          multiline={multiline}
          secureTextEntry={password && hidden}
          onFocus={() => setFocused(true)}
          onBlur={(event) => {
            setFocused(false);
            input.onBlur?.(event);
          }}
          style={[styles.input, { color: colors.text, fontFamily }, multiline && styles.tall, style]}
        />
        {password && <IconButton name={hidden ? 'eye' : 'eyeOff'} size={20} color="quiet" label={t(hidden ? 'show_password' : 'hide_password')} onPress={() => (onHiddenChange ?? setHiddenAlone)(!hidden)} />}
        {end}
      </View>
    </FieldFrame>
  );
}

type ChoiceFieldProps = Omit<FrameProps, 'children'> & { value: string | undefined; placeholder?: string; icon?: IconName; disabled?: boolean; onPress: () => void; onClear?: () => void };

/** Looks like a field and opens something to choose from. */
export function ChoiceField({ label, required, error, hint, value, placeholder, icon = 'down', disabled, onPress, onClear }: ChoiceFieldProps) {
  const t = useTexts();
  const shown = value || placeholder || t('please_select');
  const box = useBoxStyle(error);
  const clear = value ? onClear : undefined;
  return (
    <FieldFrame label={label} required={required} error={error} hint={hint}>
      <View style={[box, disabled && styles.off]}>
        <Pressable accessibilityRole="button" accessibilityLabel={`${label}: ${shown}`} disabled={disabled} onPress={onPress} style={styles.opener}>
          <Text kind="value" color={value ? 'text' : 'quiet'} numberOfLines={1} style={styles.chosen}>{shown}</Text>
          {!clear && <Icon name={icon} size={20} color="quiet" />}
        </Pressable>
        {clear && <IconButton name="clear" size={20} color="quiet" label={t('clear')} onPress={clear} />}
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  field: { gap: spacing.tiny, marginBottom: spacing.medium },
  box: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: spacing.small, borderWidth: 1, borderRadius: radius.button, paddingHorizontal: spacing.medium },
  input: { flex: 1, minWidth: 0, fontSize: 15, paddingVertical: spacing.tiny, outlineWidth: 0, outlineStyle: 'solid' },
  tall: { minHeight: 110, paddingVertical: spacing.medium, textAlignVertical: 'top' },
  opener: { flex: 1, minHeight: 46, flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  chosen: { flex: 1 },
  off: { opacity: 0.5 },
});
