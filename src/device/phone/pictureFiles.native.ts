import { Directory, File, Paths } from 'expo-file-system';
import { getBundleId } from 'react-native-device-info';
import ImagePicker from 'react-native-image-crop-picker';

import { platform } from '@/config/platform';

import { ignoringFailure } from '../outcomes';
import type { PictureFiles } from './pictureFiles';

const inCache = (name: string) => () => new Directory(Paths.cache, name);

const inOwnStorage =
  (...path: string[]) =>
  () =>
    new Directory(`file:///sdcard/Android/data/${getBundleId()}`, ...path);

const cameraFolders = [inCache('Camera'), inCache('ImageManipulator')];

/** It also writes outside the cache folder, and its own cleaning would ask for a permission. */
const androidPickerFolders = [
  inCache('react-native-image-crop-picker'),
  inOwnStorage('files', 'Pictures'),
  inOwnStorage('cache', 'temp'),
];

// What isn't there can't be deleted either, and fails.
const remove = (find: () => File | Directory) => ignoringFailure(() => find().delete());

export const pictureFiles: PictureFiles = {
  delete: address => remove(() => new File(address)),
  deleteAll() {
    cameraFolders.forEach(remove);
    if (platform.os === 'android') androidPickerFolders.forEach(remove);
    else ignoringFailure(ImagePicker.clean);
  },
};
