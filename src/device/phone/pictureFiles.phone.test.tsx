import { render } from '@testing-library/react-native';
import { createRef } from 'react';
import { getBundleId } from 'react-native-device-info';

import { platform } from '@/config/platform';

import { Camera } from './camera/Camera';
import type { CameraHandle } from './camera/cameraTypes';
import { crop } from './crop';
import { pictureFiles } from './pictureFiles';

// Runs twice, as iOS and as Android: see jest.config.js.

const mockFiles = new Set<string>();
let mockFilesWritten = 0;

function mockDelete(path: string) {
  const found = [...mockFiles].filter(file => file === path || file.startsWith(`${path}/`));
  if (found.length === 0) throw new Error(`There is no ${path}`);
  found.forEach(file => mockFiles.delete(file));
}

function mockWritten(folder: string) {
  const uri = `file:///cache/${folder}/${(mockFilesWritten += 1)}.jpg`;
  mockFiles.add(uri);
  return { uri, width: 1024, height: 768, base64: 'QQ==' };
}

jest.mock('expo-file-system', () => {
  class Path {
    private readonly path: string;
    constructor(...parts: string[]) {
      this.path = parts.join('/');
    }
    delete() {
      mockDelete(this.path);
    }
  }
  return { Paths: { cache: 'file:///cache' }, File: Path, Directory: Path };
});
jest.mock('expo-camera', () => {
  const { useImperativeHandle } = jest.requireActual('react');
  function CameraView({ ref }: { ref: unknown }) {
    useImperativeHandle(ref, () => ({ takePictureAsync: async () => mockWritten('Camera'), pausePreview: () => {} }));
  }
  return { CameraView, useCameraPermissions: () => [{ granted: true }, jest.fn(), jest.fn()] };
});
jest.mock('expo-image-manipulator', () => {
  const image = { renderAsync: async () => ({ saveAsync: async () => mockWritten('ImageManipulator') }) };
  return { SaveFormat: {}, ImageManipulator: { manipulate: () => ({ resize: () => image, crop: () => image }) } };
});
jest.mock('react-native-image-crop-picker', () => ({ clean: async () => mockDelete('file:///tmp/picker') }));

beforeEach(() => mockFiles.clear());

test('the camera and the cutter leave only the file that they return', async () => {
  const ref = createRef<CameraHandle>();
  render(<Camera ref={ref} facing="back" renderUnavailable={() => null} />);
  const picture = await ref.current?.takePicture({ width: 1024, quality: 1 });
  if (!picture) throw new Error('No picture was taken');
  await crop(picture, { x: 0, y: 0, width: 900, height: 600 });
  expect([...mockFiles]).toEqual([picture.uri]);
  pictureFiles.delete(picture.uri);
  expect([...mockFiles]).toEqual([]);
});

test('all pictures are deleted at once, even if some folders are missing, and no other files', () => {
  const ownStorage = `file:///sdcard/Android/data/${getBundleId()}`;
  const ofPicker = {
    ios: ['file:///tmp/picker/cut.jpg'],
    android: [`${ownStorage}/files/Pictures/image-1.jpg`, 'file:///cache/react-native-image-crop-picker/cut.jpg'],
    web: [],
  };
  const others = ['file:///cache/fonts/bold', `${ownStorage}/files/notes`];
  [...ofPicker[platform.os], ...others, 'file:///cache/ImageManipulator/card.png'].forEach(file => mockFiles.add(file));
  pictureFiles.deleteAll();
  expect([...mockFiles]).toEqual(others);
});
