import { useRef, useState } from 'react';

import { saveFile, type DocumentKind } from '../device/documents';
import { translate } from '../i18n/texts';
import { showActionSnackBar, showErrorSnackBar, showFloatingSnackBar } from '../ui/dialogs/snackBar';

/** Saves documents, one at a time, and tells the user where each one lies. */
export function useDownload(kind: DocumentKind) {
  const [state, setState] = useState<{ downloading: boolean; fraction?: number }>({ downloading: false });
  // a second press may come before the page has been drawn again
  const pressed = useRef(false);

  const download = async (address: string) => {
    if (pressed.current) return;
    pressed.current = true;
    setState({ downloading: true });
    const saved = await saveFile(kind, address, (fraction) => setState({ downloading: true, fraction }));
    pressed.current = false;
    setState({ downloading: false });
    if (!saved) return showErrorSnackBar(translate('download_failed'));
    const { place, wasThere, share } = saved;
    const text = `${wasThere ? 'Already' : kind === 'book' ? 'File' : 'Success'} Download at: ${place}`;
    if (share) showActionSnackBar(text, { label: translate('share'), onPress: share });
    else showFloatingSnackBar(text, '#607d8b');
  };

  return { ...state, download };
}
