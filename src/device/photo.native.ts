import ImagePicker from 'react-native-image-crop-picker';

import type { Photo, PhotoOptions } from './photo';
import { photoFormat } from './photoFormat';

const isCancellation = (error: unknown) =>
  typeof error === 'object' && error !== null && 'code' in error && error.code === 'E_PICKER_CANCELLED';

async function choosePhoto(source: 'openCamera' | 'openPicker', options?: PhotoOptions) {
  try {
    const { path, mime } = await ImagePicker[source]({
      mediaType: 'photo',
      width: photoFormat.side,
      height: photoFormat.side,
      compressImageQuality: photoFormat.quality,
      cropping: true,
      cropperCircleOverlay: true,
      cropperToolbarTitle: options?.cropperTitle,
    });
    return { path, mime };
  } catch (error) {
    if (isCancellation(error)) return null;
    throw error;
  }
}

export const photo: Photo = {
  take: options => choosePhoto('openCamera', options),
  pick: options => choosePhoto('openPicker', options),
};
