import { requestCameraPermissionsAsync } from 'expo-image-picker';

import { reportError } from '../device/reports';

/** Android's web view offers the camera in forms only if the app already has the permission. */
export const allowPhotosInForms = () => void requestCameraPermissionsAsync().catch(reportError);
