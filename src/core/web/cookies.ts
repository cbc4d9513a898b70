import cookies from '@preeternal/react-native-cookie-manager';

import { reportError } from '../device/reports';

/** Deletes the cookies of all web pages in this app, and with them their sign-ins. */
export const forgetWebSignIns = () => void cookies.clearAllStores().catch(reportError);
