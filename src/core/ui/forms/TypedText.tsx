import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputInstance, type TextInputProps } from 'react-native';

import { fonts, LARGEST_LETTERS, useColors, useLook } from '../theme';

/** Where the user types. Its keyboard, cursor and letters follow the app's look; by default they follow the phone's. */
export function TypedText({ style, ...input }: TextInputProps & { ref?: Ref<TextInputInstance> }) {
  const { brand, quiet, text } = useColors();
  const { isDark, language, lines } = useLook();
  return (
    <TextInput
      keyboardAppearance={isDark ? 'dark' : 'light'}
      cursorColor={brand}
      placeholderTextColor={quiet}
      maxFontSizeMultiplier={LARGEST_LETTERS}
      {...input}
      style={[styles.input, { color: text, fontFamily: fonts[language] }, style, lines]}
    />
  );
}

const styles = StyleSheet.create({ input: { outlineWidth: 0, outlineStyle: 'solid' } });
