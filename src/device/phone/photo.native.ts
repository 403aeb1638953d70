import ImagePicker from 'react-native-image-crop-picker';

import type { Photo, PhotoOptions } from './photo';
import { photoFormat } from './photoFormat';

const isCancellation = (error: unknown) =>
  typeof error === 'object' && error !== null && 'code' in error && error.code === 'E_PICKER_CANCELLED';

const roundCut = (options?: PhotoOptions) => ({
  width: photoFormat.side,
  height: photoFormat.side,
  cropping: true,
  cropperCircleOverlay: true,
  cropperToolbarTitle: options?.cropperTitle,
});

async function choosePhoto(source: 'openCamera' | 'openPicker', cut?: ReturnType<typeof roundCut>) {
  try {
    const { path, mime } = await ImagePicker[source]({
      mediaType: 'photo',
      compressImageQuality: photoFormat.quality,
      ...cut,
    });
    return { path, mime };
  } catch (error) {
    if (isCancellation(error)) return null;
    throw error;
  }
}

export const photo: Photo = {
  take: options => choosePhoto('openCamera', roundCut(options)),
  pick: options => choosePhoto('openPicker', roundCut(options)),
  pickWhole: () => choosePhoto('openPicker'),
};
