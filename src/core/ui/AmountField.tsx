import { useRef, useState, type ComponentProps } from 'react';

import { groupDigits } from '../amount';
import { FormField } from './FormField';

type Props = Omit<ComponentProps<typeof FormField>, 'keyboardType' | 'selection' | 'onSelectionChange'>;

const digitsOf = (text: string) => groupDigits(text).replaceAll(',', '');

/** The place in `text` that has so many digits behind it. */
function placeBefore(text: string, digits: number) {
  let place = text.length;
  for (let left = digits; left > 0 && place > 0; place -= 1) if (/\d/.test(text[place - 1]!)) left -= 1;
  return place;
}

/** A whole amount: shown with commas while it is typed, handed over as plain digits. */
export function AmountField({ value, onChangeText, ...field }: Props) {
  // the amount behind which a point was typed: it stays in sight and takes nothing behind it, since 1500.5 must not become 15005
  const [pointed, setPointed] = useState<string>();
  const [cursor, setCursor] = useState<number>();
  const behindCursor = useRef('');
  const shown = groupDigits(value) + (pointed === value ? '.' : '');

  const edit = (typed: string) => {
    const behind = behindCursor.current;
    let before = typed.slice(0, typed.length - behind.length);
    // who deletes a comma means the digit before it
    if (typed.length === shown.length - 1 && digitsOf(typed) === digitsOf(shown) && shown[before.length] === ',') before = before.slice(0, -1);
    const digits = digitsOf(before + behind);
    setPointed(typed.includes('.') && digits ? digits : undefined);
    // the phone keeps a cursor at the end by itself
    if (behind) setCursor(placeBefore(groupDigits(digits), behind.replace(/\D/g, '').length));
    onChangeText(digits);
  };

  return (
    <FormField
      {...field}
      keyboardType="number-pad"
      value={shown}
      onChangeText={edit}
      selection={cursor === undefined ? undefined : { start: cursor, end: cursor }}
      onSelectionChange={({ nativeEvent: { selection } }) => {
        behindCursor.current = shown.slice(selection.end);
        setCursor(undefined);
      }}
    />
  );
}
