import { Directory, File, Paths } from 'expo-file-system';
import { getBundleId } from 'react-native-device-info';
import ImagePicker from 'react-native-image-crop-picker';

import { platform } from '@/device/platform';

import { ignoringFailure } from '../outcomes';
import type { PictureFiles } from './pictureFiles';

/** Android's picker also writes outside the cache folder, and its own cleaning would ask for a permission. */
function foldersOfAndroidPicker() {
  const ownStorage = `file:///sdcard/Android/data/${getBundleId()}`;
  return [
    new Directory(Paths.cache, 'react-native-image-crop-picker'),
    new Directory(ownStorage, 'files', 'Pictures'),
    new Directory(ownStorage, 'cache', 'temp'),
  ];
}

// What isn't there can't be deleted either, and fails.
const remove = (file: File | Directory) => ignoringFailure(() => file.delete());

export const pictureFiles: PictureFiles = {
  delete: address => ignoringFailure(() => new File(address).delete()),
  deleteAll() {
    ['Camera', 'ImageManipulator'].forEach(name => remove(new Directory(Paths.cache, name)));
    if (platform.os === 'android') foldersOfAndroidPicker().forEach(remove);
    else ignoringFailure(ImagePicker.clean);
  },
};
