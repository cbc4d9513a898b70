import type { ComponentProps } from 'react';

import { useTexts } from '../../i18n/texts';
import { choose } from '../dialogs/choose';
import { ChoiceField } from './ChoiceField';

/** What was chosen, as its list has it by now: a list may come anew while a form is filled in, and what has gone from it is not sent. */
export const stillIn = <Id extends string, Item extends Record<Id, string>>(
  items: Item[],
  chosen: Item | undefined,
  id: Id,
): Item | undefined => chosen && items.find((item) => item[id] === chosen[id]);

type Props<Id extends string, Name extends string, Item> = Omit<
  ComponentProps<typeof ChoiceField>,
  'value' | 'onPress'
> & {
  items: Item[];
  /** The fields that tell its items apart and name them. */
  id: Id;
  name: Name;
  chosen: Item | undefined;
  onChoose: (item: Item) => void;
};

/** For one of a list. It names what was chosen and is no longer there. */
export function ListField<Id extends string, Name extends string, Item extends Record<Id | Name, string>>({
  items,
  id,
  name,
  chosen,
  onChoose,
  error,
  ...field
}: Props<Id, Name, Item>) {
  const t = useTexts();
  const item = stillIn(items, chosen, id);
  const open = async () => {
    const next = await choose({ title: field.label, items, label: (one) => one[name], chosen: item });
    if (next) onChoose(next);
  };
  return (
    <ChoiceField
      {...field}
      value={item?.[name]}
      error={chosen && !item ? `${t('no_longer_offered')}: ${chosen[name]}` : error}
      onPress={open}
    />
  );
}
