import Constants from 'expo-constants';

const built = Constants.expoConfig?.extra?.settings as typeof import('../../settings/development.json');

/** In development the service runs on the machine that served the app, which a phone does not know as localhost. */
function onServingHost(address: string) {
  const host = Constants.expoConfig?.hostUri?.split(':')[0];
  return __DEV__ && host ? address.replace('//localhost', `//${host}`) : address;
}

export const settings = {
  ...built,
  serviceUrl: onServingHost(built.serviceUrl),
  webUrl: onServingHost(built.webUrl),
  secondWebUrl: onServingHost(built.secondWebUrl),
  seafoodMarketUrl: onServingHost(built.seafoodMarketUrl),
};

/** Sent with every request and asked for by the update check. */
export const appVersion = '2.1.2';
export const appBuild = '212';
