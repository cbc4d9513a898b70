import { AppState } from 'react-native';

/** An iPhone's app is inactive while its user looks for another one, or ends this one there. */
const isAway = (state: typeof AppState.currentState) => state === 'background' || state === 'inactive';

/** Ends when the user is in the app: at once, unless they have turned to something else. */
export const inFront = () =>
  new Promise<void>((resolve) => {
    if (!isAway(AppState.currentState)) return resolve();
    const app = AppState.addEventListener('change', (state) => {
      if (isAway(state)) return;
      app.remove();
      resolve();
    });
  });
