import { CameraView, useCameraPermissions } from 'expo-camera';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Linking, StyleSheet } from 'react-native';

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

const openSettings = () => ignoringFailure(() => Linking.openSettings());

export function Camera({ ref, facing, aim, onBarcode, renderUnavailable }: CameraProps) {
  const view = useRef<CameraView>(null);
  const [permission, , readPermission] = useCameraPermissions({ request: true });
  const [isMissing, setIsMissing] = useState(false);

  // The customer may come back from the settings with the permission given.
  useEffect(
    () => appState.subscribe(status => status === 'active' && ignoringFailure(readPermission)),
    [readPermission],
  );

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
  if (!permission.granted || isMissing) return <AtAim aim={aim}>{renderUnavailable(openSettings)}</AtAim>;
  return (
    <CameraView
      ref={view}
      facing={facing}
      mirror={facing === 'front'}
      mute
      barcodeScannerSettings={{ barcodeTypes: ['code128'] }}
      onBarcodeScanned={onBarcode && (({ data }) => onBarcode(data))}
      onMountError={() => setIsMissing(true)}
      style={StyleSheet.absoluteFill}
    />
  );
}
