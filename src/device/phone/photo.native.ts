import ImagePicker from 'react-native-image-crop-picker';

import { openDialogs } from './openDialogs';
import type { CropperHeader, Photo } from './photo';
import { photoFormat } from './photoFormat';

const isCancellation = (error: unknown) =>
  typeof error === 'object' && error !== null && 'code' in error && error.code === 'E_PICKER_CANCELLED';

const roundCut = ({ title, color, textColor, isDark }: CropperHeader) => ({
  width: photoFormat.side,
  height: photoFormat.side,
  cropping: true,
  cropperCircleOverlay: true,
  cropperToolbarTitle: title,
  cropperToolbarColor: color,
  cropperToolbarWidgetColor: textColor,
  cropperStatusBarLight: !isDark,
  showCropGuidelines: false,
  showCropFrame: false,
  hideBottomControls: true,
  enableRotationGesture: true,
});

/** Android would encode a photo of 48 megapixels for seconds, and the app would hang meanwhile. */
const atMost = (side: number) => ({ compressImageMaxWidth: side, compressImageMaxHeight: side });

async function choosePhoto(source: 'openCamera' | 'openPicker', size: ReturnType<typeof roundCut | typeof atMost>) {
  try {
    const options = { mediaType: 'photo', compressImageQuality: photoFormat.quality, ...size } as const;
    const { path, mime } = await openDialogs.show(() => ImagePicker[source](options));
    return { path, mime };
  } catch (error) {
    if (isCancellation(error)) return null;
    throw error;
  }
}

export const photo: Photo = {
  take: header => choosePhoto('openCamera', roundCut(header)),
  pick: header => choosePhoto('openPicker', roundCut(header)),
  pickWhole: () => choosePhoto('openPicker', atMost(2048)),
};
