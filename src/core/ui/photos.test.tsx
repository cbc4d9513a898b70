import { act } from '@testing-library/react-native';
import * as Picker from 'expo-image-picker';
import { Linking } from 'react-native';

import { openApp, press, see } from '../../../test/app';
import type { PickedFile } from '../device/files';
import { choosePhoto } from './photos';

jest.mock('expo-image-picker');
const phone = jest.mocked(Picker);
const permission = (granted: boolean, canAskAgain = true) =>
  ({ granted, canAskAgain }) as Picker.CameraPermissionResponse;

async function choose() {
  let photo: Promise<PickedFile | undefined> = Promise.resolve(undefined);
  await act(async () => {
    photo = choosePhoto({ quality: 0.8 });
  });
  return { photo };
}

test('the camera asks for its permission, the gallery needs none', async () => {
  await openApp({ as: 'guest' });
  const asset = { uri: 'file:///photos/IMG_7.png', mimeType: 'image/png', fileSize: 5, width: 1, height: 1 };
  phone.launchImageLibraryAsync.mockResolvedValue({ canceled: false, assets: [asset] });
  const picked = await choose();
  await press('Select photo');
  expect(await picked.photo).toEqual({ uri: asset.uri, name: 'IMG_7.png', type: 'image/png', size: 5 });
  expect(phone.getCameraPermissionsAsync).not.toHaveBeenCalled();

  // as Android tells of a photo that it kept in another format
  const made = { ...asset, uri: 'file:///photos/1.jpeg', fileName: 'IMG.8.heic', mimeType: 'image/heic' };
  phone.launchImageLibraryAsync.mockResolvedValue({ canceled: false, assets: [made] });
  const remade = await choose();
  await press('Select photo');
  expect(await remade.photo).toMatchObject({ uri: made.uri, name: 'IMG.8.jpg', type: 'image/jpeg' });

  phone.getCameraPermissionsAsync.mockResolvedValue(permission(false));
  phone.requestCameraPermissionsAsync.mockResolvedValue(permission(true));
  phone.launchCameraAsync.mockResolvedValue({ canceled: true, assets: null });
  const cancelled = await choose();
  await press('Camera');
  expect(await cancelled.photo).toBeUndefined();
  expect(phone.launchCameraAsync).toHaveBeenCalledWith(expect.objectContaining({ quality: 0.8 }));
});

test("a camera that was refused for good is allowed again in the phone's settings", async () => {
  await openApp({ as: 'guest' });
  const settings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  phone.getCameraPermissionsAsync.mockResolvedValue(permission(false, false));
  const { photo } = await choose();
  await press('Camera');
  await see(/You can allow it in the phone's settings/);
  await press('Open settings');
  expect(await photo).toBeUndefined();
  expect(settings).toHaveBeenCalled();
});
