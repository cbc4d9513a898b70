import { useLanguage, type TextKey } from './language';

export type { TextKey } from './language';
export type Translate = (key: TextKey) => string;

/** The text in the user's language, for use outside a component. */
export const translate: Translate = (key) => useLanguage.getState().table?.[key] ?? '...';

/** const t = useTexts(): a page that uses it is drawn again when the language changes. */
export function useTexts(): Translate {
  const table = useLanguage((state) => state.table);
  return (key) => table?.[key] ?? '...';
}
