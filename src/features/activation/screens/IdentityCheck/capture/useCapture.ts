import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';

import { AppConfig } from '@/config';
import type { CameraHandle, Picture } from '@/device/phone/camera/cameraTypes';
import { pictureFiles } from '@/device/phone/pictureFiles';
import { t } from '@/i18n';
import type { OperationKey } from '@/services/loadingStatus';
import { pageInFront } from '@/services/navigation';
import { useIsLoading } from '@/services/store';
import { Toast } from '@/services/toast';

export interface CaptureOptions {
  quality: number;
  /** Turns the picture into the text to send. Fails if the picture can't be used. */
  prepare: (picture: Picture) => string | Promise<string>;
  send: (base64: string) => void;
  /** The key that is loading while the platform checks the picture. */
  check: OperationKey;
  onFailure?: () => void;
}

const PICTURE_WIDTH = 1024;
const BYPASS_PRESS = 3800;

/** From the press of the button until the platform has answered, the view stays frozen and the button is busy. */
export function useCapture({ quality, prepare, send, check, onFailure }: CaptureOptions) {
  const camera = useRef<CameraHandle>(null);
  const [isReady, setReady] = useState(false);
  const isFrozen = useRef(false);
  const [isTaking, setTaking] = useState(false);
  const isChecking = useIsLoading(check);
  const isBusy = isTaking || isChecking;

  // When another page covers this one, the camera stops. Android then never answers for a picture that it was taking.
  useFocusEffect(useCallback(() => setTaking(false), []));

  useEffect(() => {
    if (isBusy || !isFrozen.current) return;
    isFrozen.current = false;
    camera.current?.resumePreview();
  }, [isBusy]);

  async function capture() {
    const page = pageInFront();
    setTaking(true);
    try {
      if (!camera.current) throw new Error('The camera is not running');
      const picture = await camera.current.takePicture({ width: PICTURE_WIDTH, quality });
      if (!picture) return;
      isFrozen.current = true;
      try {
        const base64 = await prepare(picture);
        if (!page.isLeft()) send(base64);
      } finally {
        pictureFiles.delete(picture.uri);
      }
    } catch {
      // The customer has gone back. That stops the camera, so its failure needs no message.
      if (page.isLeft()) return;
      Toast.showError(t('SignUp.SelfieCheck.captureError'));
      onFailure?.();
    } finally {
      setTaking(false);
    }
  }

  const bypass = AppConfig.canBypassIDCheck && { onLongPress: () => send('base64'), delayLongPress: BYPASS_PRESS };
  return {
    camera: { ref: camera, onReadyChange: setReady },
    isChecking,
    button: { disabled: !isReady, isLoading: isBusy, onPress: () => void capture(), ...bypass },
  };
}

export type Capture = ReturnType<typeof useCapture>;
