import { create } from 'zustand';

import type { Sender } from '../api/result';
import { readSecurePref, writeSecurePref } from '../storage/preferences';
import { forgetWebSignIns } from './cookies';

/** The sign-ins whose web pages were opened since the last clearing, and "left" while a clearing is due. */
type Note = Sender | 'left';

const notes = () => (readSecurePref('web_pages')?.split(' ') ?? []) as Note[];
const keep = (all: Note[]) => writeSecurePref('web_pages', all.join(' ') || undefined);

const useClearing = create(() => ({ runs: false }));
/** Whether TraceRemover is clearing now. */
export const useIsClearing = () => useClearing((state) => state.runs);

/** Call it when a web page opens. Public pages count as the customer's, who may have signed in there by hand. */
export function noteWebPageOf(person: Sender = 'customer') {
  if (!notes().includes(person)) keep([...notes(), person]);
}

/**
 * Clears the cookies and storage of all web pages, if this person has opened any. The data of other sign-ins cannot be
 * told apart and is deleted too; most web pages sign in again automatically.
 */
export function forgetWebTraces(person: Sender) {
  if (!notes().includes(person)) return;
  forgetWebSignIns();
  keep(['left']);
  useClearing.setState({ runs: true });
}

/** Call it at start: the app may have been killed during a clearing. */
export const goOnClearing = () => useClearing.setState({ runs: notes().includes('left') });

export function tracesCleared() {
  keep(notes().filter((note) => note !== 'left'));
  useClearing.setState({ runs: false });
}
