import { AppState } from 'react-native';

/** Ends when the user can see the app: at once, unless they have gone to another one. */
export const inFront = () =>
  new Promise<void>((resolve) => {
    if (AppState.currentState !== 'background') return resolve();
    const app = AppState.addEventListener('change', (state) => {
      if (state === 'background') return;
      app.remove();
      resolve();
    });
  });
