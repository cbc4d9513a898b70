import { Linking } from 'react-native';

import { translate } from '../i18n/texts';
import { isAgreed } from './dialogs/messageDialog';

type Permission = { granted: boolean; canAskAgain: boolean };
type Facility = {
  name: 'camera' | 'microphone';
  /** The message once the user has refused for good. */
  refused: 'camera_refused' | 'microphone_refused';
  known: () => Promise<Permission>;
  request: () => Promise<Permission>;
};

/** Asks for a permission. Once the user has refused for good, only the phone's settings can change that: leads there. */
export async function mayUse({ name, refused, known, request }: Facility): Promise<boolean> {
  const { granted, canAskAgain } = await known();
  if (granted) return true;
  if (canAskAgain) return (await request()).granted;
  const question = { title: translate(name), icon: name, message: translate(refused), yes: translate('open_settings') };
  if (await isAgreed(question)) await Linking.openSettings();
  return false;
}
