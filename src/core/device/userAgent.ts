import * as Device from 'expo-device';

import { appVersion } from '../settings';

export const userAgent = {
  'User-Agent': `Tovalin/${appVersion} (${Device.modelName ?? 'phone'}; ${Device.osName ?? ''} ${Device.osVersion ?? ''})`,
};
