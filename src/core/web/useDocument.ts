import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { reportError } from '../device/reports';
import { translate } from '../i18n/texts';
import { idOf, useKnownProfile } from '../session/profile';
import { useToken } from '../session/session';
import { showErrorSnackBar } from '../ui/dialogs/snackBar';
import { documentKinds, type DocumentKind } from './documentRules';
import { findSaved, saveDocument, type SavedDocument } from './documents';

type Now = {
  /** It lies on this phone, from now or from before. */
  saved?: SavedDocument;
  /** It is being fetched, to be saved or shared. */
  busy?: boolean;
  /** How much has come, from 0 to 1; nothing while that is not known. */
  fraction?: number;
};

/** A document that the user can keep: const { saved, busy, fraction, save, share } = useDocument('invoice', address) */
export function useDocument(
  kind: DocumentKind,
  address: string,
): Now & { save: () => Promise<void>; share?: () => Promise<void> } {
  const { person } = documentKinds[kind];
  const token = useToken(person);
  const profile = useKnownProfile(person);
  // before the person is known it belongs to this sign-in alone
  const owner = (profile && idOf(profile)) || token || '';
  const key = `${owner} ${address}`;
  const [held, setHeld] = useState<{ key: string; now: Now }>({ key, now: {} });
  if (held.key !== key) setHeld({ key, now: {} });
  // what is told late of another document changes nothing
  const tell = (now: Now) => setHeld((latest) => (latest.key === key ? { key, now } : latest));
  // a second press may come before the page has been drawn again
  const pressed = useRef(false);

  const isHere = useRef(false);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);

  const look = useEffectEvent(async () => {
    const saved = await findSaved({ kind, address, owner }).catch(reportError);
    if (saved && !pressed.current) tell({ saved });
  });
  useEffect(() => void look(), [key]);

  const save = async () => {
    if (pressed.current) return;
    pressed.current = true;
    tell({ busy: true });
    const saved = await saveDocument({ kind, address, owner }, (fraction) => tell({ busy: true, fraction }));
    pressed.current = false;
    tell({ saved });
    if (!saved) showErrorSnackBar(translate('download_failed'));
  };

  const { saved } = held.now;
  const toShare = saved?.toShare;
  const share = async () => {
    if (pressed.current) return;
    pressed.current = true;
    tell({ saved, busy: true });
    const handOver = await toShare?.((fraction) => tell({ saved, busy: true, fraction }));
    tell({ saved });
    // whoever has gone on is not interrupted
    if (isHere.current) {
      if (handOver) await handOver();
      else showErrorSnackBar(translate('download_failed'));
    }
    pressed.current = false;
  };

  return { ...held.now, save, share: toShare && share };
}
