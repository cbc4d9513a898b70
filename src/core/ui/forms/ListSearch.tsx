import { useState, type ReactNode } from 'react';

import { useTexts } from '../../i18n/texts';
import { latinDigits } from '../../text';
import { showColoredSnackBar } from '../dialogs/snackBar';
import { SearchField } from './SearchField';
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
        <SearchField
          label={t('search')}
          value={words}
          onChangeText={setWords}
          onSearch={search}
          // this message is English in every language
          onSubmitEditing={() => (words ? search() : showColoredSnackBar('Type Something'))}
        />
      }
      onReload={reload}
    >
      {children}
    </SearchRow>
  );
}
