import { Linking } from 'react-native';

/** Opens another app by its own link. False when the phone does not have it. */
export const openApp = (link: string): Promise<boolean> =>
  Linking.openURL(link).then(
    () => true,
    () => false,
  );
