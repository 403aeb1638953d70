import { useImperativeHandle } from 'react';

import { pictureOfFile } from '../../browser/cameraCanvas';
import { chooseFile } from '../../browser/chooseFile';
import { PreviewCamera } from '../../standIns/PreviewCamera';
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

// Asked of the variable itself, so that the bundler leaves the stand-in out of the web build.
export const Camera = process.env.EXPO_PUBLIC_PREVIEW === 'true' ? PreviewCamera : WebCamera;
