import { act } from '@testing-library/react-native';
import { File, Paths } from 'expo-file-system';
import * as Picker from 'expo-image-picker';
import { Linking } from 'react-native';

import { openApp, press, see } from '../../../test/app';
import type { PickedFile } from '../device/files';
import { choosePhoto, choosePhotos, chooseVideos } from './photos';

jest.mock('expo-image-picker');
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: {
    manipulate: () => ({ renderAsync: async () => ({ saveAsync: mockJpeg, release() {} }), release() {} }),
  },
}));
async function mockJpeg() {
  const made = new File(Paths.cache, 'made.jpg');
  made.create({ overwrite: true });
  made.writeSync('seven b');
  return made;
}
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

  // Android converts a HEIC photo to JPEG, but still reports its old name and type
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

test('a double tap opens one picker', async () => {
  phone.launchImageLibraryAsync.mockClear().mockResolvedValue({ canceled: true, assets: null });
  await Promise.all([chooseVideos(), chooseVideos()]);
  expect(phone.launchImageLibraryAsync).toHaveBeenCalledTimes(1);
  await chooseVideos();
  expect(phone.launchImageLibraryAsync).toHaveBeenCalledTimes(2);
});

test("after the camera was refused for good, the user is led to the phone's settings", async () => {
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

test('for posts, HEIC photos become JPEG, which every phone can show, and a GIF stays animated', async () => {
  await openApp({ as: 'guest' });
  const asset = (fileName: string, mimeType: string) => {
    // Android names files of types that it does not know ".jpeg"
    const uri = `file:///ImagePicker/1.${mimeType === 'image/gif' ? 'gif' : 'jpeg'}`;
    return { uri, fileName, mimeType, fileSize: 9, width: 1, height: 1 };
  };
  const assets = [asset('IMG.1.HEIC', 'image/heic'), asset('wave.gif', 'image/gif'), asset('road.jpg', 'image/jpeg')];
  phone.launchImageLibraryAsync.mockResolvedValue({ canceled: false, assets });
  let photos: Promise<PickedFile[]> = Promise.resolve([]);
  await act(async () => {
    photos = choosePhotos();
  });
  await press('Select photo');
  expect(await photos).toEqual([
    { uri: expect.stringMatching(/made\.jpg$/), name: 'IMG.1.jpg', type: 'image/jpeg', size: 7 },
    { uri: assets[1]!.uri, name: 'wave.gif', type: 'image/gif', size: 9 },
    { uri: assets[2]!.uri, name: 'road.jpg', type: 'image/jpeg', size: 9 },
  ]);
  // with a `quality`, Android would turn a GIF into a still picture
  expect(phone.launchImageLibraryAsync.mock.lastCall![0]).not.toHaveProperty('quality');
});
