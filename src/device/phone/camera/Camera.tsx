import type { ComponentType } from 'react';

import type { CameraProps } from './cameraTypes';

// The web build has no live view: its pages ask for a photo instead. The bundler follows every import, but drops a
// `require` behind a setting, so that build holds no stand-in either.
export const Camera: ComponentType<CameraProps> =
  process.env.EXPO_PUBLIC_PREVIEW === 'true' ? require('../../standIns/PreviewCamera').PreviewCamera : () => null;
