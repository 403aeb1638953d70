import { useImperativeHandle, type ComponentType } from 'react';

import { pictureOfFile } from '../../browser/cameraCanvas';
import { chooseFile } from '../../browser/chooseFile';
import { AtAim } from './AtAim';
import type { CameraProps } from './cameraTypes';

/** The web build has no live view and reads no barcode. The browser takes the picture, or asks for a file. */
function WebCamera({ ref, facing, aim, onBarcode, renderUnavailable }: CameraProps) {
  useImperativeHandle(ref, () => ({
    async takePicture(options) {
      const file = await chooseFile(facing === 'front' ? 'user' : 'environment');
      return file ? pictureOfFile(file, options) : null;
    },
    resumePreview: () => undefined,
  }));
  return onBarcode ? <AtAim aim={aim}>{renderUnavailable()}</AtAim> : null;
}

// The bundler follows every import, but drops a `require` behind a setting: so the web build holds no stand-in.
export const Camera: ComponentType<CameraProps> =
  process.env.EXPO_PUBLIC_PREVIEW === 'true' ? require('../../standIns/PreviewCamera').PreviewCamera : WebCamera;
