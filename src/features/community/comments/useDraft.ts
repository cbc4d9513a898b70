import { useEffect, useEffectEvent } from 'react';
import { create } from 'zustand';

import { useKnownProfile } from '@/core/session/profile';

/** By its writer and its place. */
const useUnsent = create<Record<string, string | undefined>>(() => ({}));
const keep = (place: string, text: string | undefined) => useUnsent.setState({ [place]: text });

/** What somebody writes: until it is stored it waits in its place for whoever has written it. */
export function useDraft(about: string, before = '') {
  const writer = useKnownProfile('customer')?.uuid;
  const place = `${writer} ${about}`;
  const leave = useEffectEvent(() => {
    // whoever has emptied the field and gone finds it as it was before
    if (useUnsent.getState()[place]?.trim() === '') keep(place, undefined);
  });
  useEffect(() => () => leave(), []);
  return {
    text: useUnsent((unsent) => unsent[place]) ?? before,
    write: (text: string) => keep(place, text),
    /** Something else may have been written since. */
    forget: (stored: string) => {
      if (useUnsent.getState()[place] === stored) keep(place, undefined);
    },
  };
}
