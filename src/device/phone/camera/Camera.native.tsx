import { CameraView, useCameraPermissions } from 'expo-camera';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Linking, StyleSheet } from 'react-native';

import { platform } from '@/config/platform';

import { ignoringFailure } from '../../outcomes';
import { appState } from '../appState';
import { pictureFiles } from '../pictureFiles';
import { AtAim } from './AtAim';
import type { CameraProps, Picture, PictureOptions } from './cameraTypes';

/** The camera has no option for the width, so the picture is scaled afterwards. */
async function scaled(file: string, { width, quality }: PictureOptions): Promise<Picture> {
  const image = await ImageManipulator.manipulate(file).resize({ width }).renderAsync();
  const { base64, ...saved } = await image.saveAsync({ format: SaveFormat.JPEG, compress: quality, base64: true });
  if (!base64) throw new Error('The picture has no content');
  return { ...saved, base64 };
}

/**
 * Android would take each picture at the sensor's full size, which costs a slow phone seconds and 100 MB. Of this size
 * even the document's cut has more pixels than it needs. A phone without it takes the next smaller one. An iPhone knows
 * other sizes, and is quick enough without. A scanner takes no pictures. With this size, Android would have it look for
 * barcodes in frames of up to eight megapixels.
 */
const pictureSize = platform.os === 'android' ? '2048x1536' : undefined;

const openSettings = () => ignoringFailure(() => Linking.openSettings());

/**
 * How long the camera may take to start, in milliseconds. Android reports no failure while another app uses the camera:
 * it just doesn't start until that app has released it.
 */
const PATIENCE = 5000;

export function Camera({ ref, facing, aim, onBarcode, onReadyChange, renderUnavailable }: CameraProps) {
  const view = useRef<CameraView>(null);
  const [permission, , readPermission] = useCameraPermissions({ request: true });
  const isGranted = permission?.granted;
  const [state, setState] = useState<'starting' | 'late' | 'ready' | 'failed'>('starting');
  const isReady = state === 'ready';

  // Try again when the customer comes back: she may have allowed the camera in the settings, or closed the app that
  // used it.
  useEffect(
    () =>
      appState.subscribe(status => {
        if (status !== 'active') return;
        ignoringFailure(readPermission);
        setState(before => (before === 'ready' ? before : 'starting'));
      }),
    [readPermission],
  );

  useEffect(() => {
    if (!isGranted || state !== 'starting') return undefined;
    const timer = setTimeout(() => setState('late'), PATIENCE);
    return () => clearTimeout(timer);
  }, [isGranted, state]);

  useEffect(() => {
    onReadyChange?.(isReady);
    return () => onReadyChange?.(false);
  }, [isReady, onReadyChange]);

  useImperativeHandle(ref, () => ({
    async takePicture(options) {
      const camera = view.current;
      if (!camera) throw new Error('The camera is not running');
      const { uri } = await camera.takePictureAsync({ shutterSound: false });
      ignoringFailure(() => camera.pausePreview());
      return scaled(uri, options).finally(() => pictureFiles.delete(uri));
    },
    resumePreview: () => ignoringFailure(() => view.current?.resumePreview()),
  }));

  if (!permission) return null;
  if (!isGranted) return <AtAim aim={aim}>{renderUnavailable(openSettings)}</AtAim>;
  return (
    <>
      {state !== 'failed' && (
        <CameraView
          ref={view}
          facing={facing}
          mirror={facing === 'front'}
          mute
          pictureSize={onBarcode ? undefined : pictureSize}
          barcodeScannerSettings={{ barcodeTypes: ['code128'] }}
          onBarcodeScanned={onBarcode && (({ data }) => onBarcode(data))}
          // An iPhone reports that the camera is ready even after a failure.
          onCameraReady={() => setState(before => (before === 'failed' ? before : 'ready'))}
          onMountError={() => setState('failed')}
          style={StyleSheet.absoluteFill}
        />
      )}
      {(state === 'late' || state === 'failed') && <AtAim aim={aim}>{renderUnavailable()}</AtAim>}
    </>
  );
}
