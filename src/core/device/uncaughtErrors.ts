import { reportError } from './reports';

/** An error that nobody catches would end the app on a phone. It is noted, and the app goes on; in development it is shown. */
export const surviveErrors = () => {
  if (!__DEV__) ErrorUtils.setGlobalHandler(reportError);
};
