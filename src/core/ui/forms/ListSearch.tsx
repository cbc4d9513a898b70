import { useState, type ReactNode } from 'react';
import { Keyboard } from 'react-native';

import { useTexts } from '../../i18n/texts';
import { latinDigits } from '../../text';
import { showColoredSnackBar } from '../dialogs/snackBar';
import { IconButton } from '../Icon';
import { FormField } from './FormField';
import { SearchRow } from './SearchRow';

type Props = {
  /** The typed words, for a page that also uses them elsewhere. */
  words?: string;
  onWords?: (words: string) => void;
  /** Gets the words to search for, or nothing to reload the whole list. */
  onSearch: (words?: string) => void;
  /** Shown after the search field, such as a button to add an entry. */
  children?: ReactNode;
};

/** The search above a list. */
export function ListSearch({ words: held, onWords, onSearch, children }: Props) {
  const t = useTexts();
  const [own, setOwn] = useState('');
  const words = held ?? own;
  const setWords = onWords ?? setOwn;
  const search = () => {
    Keyboard.dismiss();
    // the service writes its numbers in Latin digits, but names and remarks may hold Myanmar ones
    const wanted = /[က-အ]/.test(words) ? words : latinDigits(words);
    setWords(wanted);
    onSearch(wanted);
  };
  const reload = () => {
    setWords('');
    onSearch();
  };
  return (
    <SearchRow
      field={
        <FormField
          label={t('search')}
          labelInside
          value={words}
          onChangeText={setWords}
          // this message is English in every language
          onSubmitEditing={() => (words ? search() : showColoredSnackBar('Type Something'))}
          returnKeyType="search"
          end={<IconButton name="search" color="brand" label={t('search_list')} onPress={search} />}
        />
      }
      onReload={reload}
    >
      {children}
    </SearchRow>
  );
}
