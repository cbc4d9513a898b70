import Constants from 'expo-constants';

const app = Constants.expoConfig;
const built = app?.extra?.settings as typeof import('../../settings/development.json');

/** In development the service runs on the machine that served the app, which a phone does not know as localhost. */
function onServingHost(address: string) {
  // a browser gets no `hostUri`, but was opened on the same machine
  const host = app?.hostUri?.split(':')[0] ?? globalThis.location?.hostname;
  return __DEV__ && host ? address.replace('//localhost', `//${host}`) : address;
}

export const settings = {
  ...built,
  serviceUrl: onServingHost(built.serviceUrl),
  webUrl: onServingHost(built.webUrl),
  secondWebUrl: onServingHost(built.secondWebUrl),
  seafoodMarketUrl: onServingHost(built.seafoodMarketUrl),
  videoHostUrl: onServingHost(built.videoHostUrl),
  videoPlayerUrl: onServingHost(built.videoPlayerUrl),
};

/** Sent with every request and asked for by the update check. */
export const appVersion = app?.version ?? '';
export const appBuild = String(app?.extra?.build);
