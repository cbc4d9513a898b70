import * as Picker from 'expo-image-picker';
import { Linking } from 'react-native';

import { translate } from '../i18n/texts';
import { choose } from '../ui/dialogs/choose';
import { showMessageDialog } from '../ui/dialogs/messageDialog';
import { showColoredSnackBar } from '../ui/dialogs/snackBar';
import { readsWhenChosen, type PickedFile } from './files';
import { reportError } from './reports';

type Source = 'camera' | 'gallery';

/** Only the camera needs a permission: the gallery is shown by the phone itself, which hands over what the user picks. */
export async function mayUseCamera(): Promise<boolean> {
  const { granted, canAskAgain } = await Picker.getCameraPermissionsAsync();
  if (granted) return true;
  if (canAskAgain) return (await Picker.requestCameraPermissionsAsync()).granted;
  const open = await showMessageDialog({
    title: translate('camera'),
    icon: 'camera',
    message: translate('camera_refused'),
    choices: [
      { label: translate('cancel'), value: false, look: 'outlined' },
      { label: translate('open_settings'), value: true },
    ],
  });
  if (open) await Linking.openSettings();
  return false;
}

const picked = ({ uri, base64, fileName, mimeType = 'image/jpeg', fileSize }: Picker.ImagePickerAsset): PickedFile => ({
  uri: base64 ? `data:${mimeType};base64,${base64}` : uri,
  name: fileName ?? uri.split('/').at(-1) ?? 'photo',
  type: mimeType,
  size: fileSize,
});

async function pick(source: Source, options: Picker.ImagePickerOptions): Promise<PickedFile[]> {
  try {
    if (source === 'camera' && !(await mayUseCamera())) return [];
    const open = source === 'camera' ? Picker.launchCameraAsync : Picker.launchImageLibraryAsync;
    const { assets } = await open({ ...options, base64: readsWhenChosen });
    return assets?.map(picked) ?? [];
  } catch (error) {
    reportError(error);
    showColoredSnackBar(translate('something_wrong'), 'danger');
    return [];
  }
}

type Options = {
  /** From 0 to 1; without it the photo comes as it is. */
  quality?: number;
  /** The user chooses between camera and gallery unless one is given. */
  from?: Source;
};

async function ask(): Promise<Source | undefined> {
  const sources = [
    { source: 'camera', label: translate('camera'), icon: 'camera' },
    { source: 'gallery', label: translate('select_photo'), icon: 'photos' },
  ] as const;
  return (
    await choose({
      title: translate('photo'),
      items: [...sources],
      label: ({ label }) => label,
      icon: ({ icon }) => icon,
    })
  )?.source;
}

/** One photo for a form; nothing when the user leaves it. */
export async function choosePhoto({ quality = 1, from }: Options = {}): Promise<PickedFile | undefined> {
  const source = from ?? (await ask());
  return source && (await pick(source, { quality }))[0];
}

/** Photos for a post: one from the camera, or any number from the gallery. */
export async function choosePhotos(): Promise<PickedFile[]> {
  const source = await ask();
  return source ? pick(source, { allowsMultipleSelection: source === 'gallery' }) : [];
}

export const chooseVideos = (): Promise<PickedFile[]> =>
  pick('gallery', { mediaTypes: ['videos'], allowsMultipleSelection: true });
