import type { ComponentType } from 'react';

import type { CameraProps } from './cameraTypes';

// The web build has no live camera: its pages ask for a photo instead. A `require` behind a setting lets the bundler
// leave the preview's camera out of that build, which an import wouldn't.
export const Camera: ComponentType<CameraProps> =
  process.env.EXPO_PUBLIC_PREVIEW === 'true' ? require('../../standIns/PreviewCamera').PreviewCamera : () => null;
