import { requestCameraPermissionsAsync } from 'expo-image-picker';

import { reportError } from '../device/reports';

/** Android's web view offers a form no camera before the app may use it, and does not ask. */
export const allowPhotosInForms = () => void requestCameraPermissionsAsync().catch(reportError);
