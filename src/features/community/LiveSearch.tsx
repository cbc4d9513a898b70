import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { useTexts } from '@/core/i18n/texts';
import { FormField } from '@/core/ui/forms/FormField';
import { IconButton } from '@/core/ui/Icon';
import { spacing } from '@/core/ui/theme';

/** Milliseconds after the last letter. */
const PAUSE = 1000;

type Props = {
  /** Takes what to look for; the empty text for everything. */
  onSearch: (words: string) => void;
  /** Told when an empty field is sent. */
  onNothing?: () => void;
  autoFocus?: boolean;
};

/** A search that begins by itself when the user stops typing. */
export function LiveSearch({ onSearch, onNothing, autoFocus }: Props) {
  const t = useTexts();
  const [words, setWords] = useState('');
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);
  const change = (typed: string) => {
    setWords(typed);
    clearTimeout(pause.current);
    pause.current = setTimeout(() => onSearch(typed.trim()), PAUSE);
  };
  const search = () => {
    Keyboard.dismiss();
    if (!words.trim()) return onNothing?.();
    clearTimeout(pause.current);
    onSearch(words.trim());
  };
  return (
    <View style={styles.search}>
      <FormField
        label={t('search')}
        labelInside
        value={words}
        onChangeText={change}
        onSubmitEditing={search}
        returnKeyType="search"
        autoFocus={autoFocus}
        end={<IconButton name="search" color="brand" label={t('search_list')} onPress={search} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ search: { paddingHorizontal: spacing.medium, paddingTop: spacing.small } });
