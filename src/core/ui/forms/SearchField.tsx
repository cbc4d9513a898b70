import { Keyboard } from 'react-native';

import { useTexts } from '../../i18n/texts';
import { IconButton } from '../Icon';
import { FormField, type FormFieldProps } from './FormField';

/** A field with a button that searches, as the keyboard's own one does. Either closes the keyboard, which hides the list. */
export function SearchField({ onSearch, ...field }: FormFieldProps & { onSearch: () => void }) {
  const t = useTexts();
  const search = () => {
    Keyboard.dismiss();
    onSearch();
  };
  return (
    <FormField
      labelInside
      autoCapitalize="none"
      onSubmitEditing={search}
      returnKeyType="search"
      end={<IconButton name="search" color="brand" label={t('search_list')} onPress={search} />}
      {...field}
    />
  );
}
