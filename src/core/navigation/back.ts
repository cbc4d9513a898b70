import { BackHandler } from 'react-native';

/** Runs when the user goes back by the phone's button, before the page is closed; the latest one first. One that returns true has dealt with it. */
export function onBack(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

export const leaveApp = () => BackHandler.exitApp();

/** Only a browser keeps a history beside the pages. */
export const followHistory = (_pages: { count: () => number; goBack: () => void }) => () => undefined;
