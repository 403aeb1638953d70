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

/**
 * Where the photo picker leaves files on Android, partly outside the cache folder. The app deletes them itself, because
 * the picker's own `clean` would ask the customer for a permission.
 */
const androidPickerFolders = [
  inCache('react-native-image-crop-picker'),
  inOwnStorage('files', 'Pictures'),
  inOwnStorage('cache', 'temp'),
];

// Deleting a file or folder that doesn't exist fails, and that is fine.
const remove = (find: () => File | Directory) => ignoringFailure(() => find().delete());

export const pictureFiles: PictureFiles = {
  delete: address => remove(() => new File(address)),
  deleteAll() {
    cameraFolders.forEach(remove);
    if (platform.os === 'android') androidPickerFolders.forEach(remove);
    else ignoringFailure(ImagePicker.clean);
  },
};
