import cookies from '@preeternal/react-native-cookie-manager';

import { reportError } from '../device/reports';

/** Ends every sign-in that web pages have kept in this app. */
export const forgetWebSignIns = () => void cookies.clearAllStores().catch(reportError);
