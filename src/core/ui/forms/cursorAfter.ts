import type { TextInputChangeEvent } from 'react-native';

/** Where the cursor stands in the text that an edit has left. */
export const cursorAfter = ({ nativeEvent: { selection, text } }: TextInputChangeEvent) =>
  selection?.end ?? text.length;
