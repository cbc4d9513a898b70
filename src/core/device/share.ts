import { Share } from 'react-native';

import { reportError } from './reports';

/** Hands a text to another app that the user chooses. False where there is no way to do that. */
export const share = (text: string): Promise<boolean> =>
  Share.share({ message: text }).then(
    () => true,
    (error: unknown) => {
      reportError(error);
      return false;
    },
  );
