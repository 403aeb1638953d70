import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Linking, Text } from 'react-native';
import { request } from 'react-native-permissions';
import SimCardsManager from 'react-native-sim-cards-manager';

import { rejects } from '@test/vendors';

import { platform } from '@/config/platform';

import { preview } from '../standIns/preview';
import { Camera } from './camera/Camera.native';
import type { CameraHandle, CameraProps } from './camera/cameraTypes';
import { eSim } from './eSim.native';

const mockCamera = { isGranted: true, pausePreview: jest.fn() };

jest.mock('expo-camera', () => {
  const { useImperativeHandle } = jest.requireActual('react');
  const { View } = jest.requireActual('react-native');
  function CameraView({ ref, ...props }: { ref: unknown }) {
    useImperativeHandle(ref, () => ({ ...mockCamera, takePictureAsync: async () => ({ uri: 'file://whole' }) }));
    return <View testID="camera" {...props} />;
  }
  return { CameraView, useCameraPermissions: () => [{ granted: mockCamera.isGranted }, jest.fn(), jest.fn()] };
});
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: {
    manipulate: (file: string) => ({
      resize: ({ width }: { width: number }) => ({
        renderAsync: async () => ({
          saveAsync: async ({ compress }: { compress: number }) => ({
            uri: `${file}@${compress}`,
            width,
            base64: 'QQ==',
          }),
        }),
      }),
    }),
  },
}));
jest.mock('react-native-sim-cards-manager', () => ({ isEsimSupported: jest.fn(), setupEsim: jest.fn() }));
jest.mock('react-native-permissions', () => ({
  PERMISSIONS: { ANDROID: { READ_PHONE_STATE: 'state' } },
  request: jest.fn(),
}));

afterEach(() => {
  mockCamera.isGranted = true;
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

describe('the camera', () => {
  const draw = (props: Partial<CameraProps> = {}) =>
    render(
      <Camera
        facing="back"
        aim={{ x: 0, y: 0, width: 300, height: 120 }}
        renderUnavailable={openSettings => <Text onPress={openSettings}>unavailable</Text>}
        {...props}
      />,
    );

  it('reads only Code 128, and passes its text on', () => {
    const onBarcode = jest.fn();
    draw({ onBarcode });
    const { barcodeScannerSettings, onBarcodeScanned, pictureSize } = screen.getByTestId('camera').props;
    onBarcodeScanned({ type: 'code128', data: '8960' });
    expect(pictureSize).toBeUndefined();
    expect([barcodeScannerSettings.barcodeTypes, onBarcode.mock.calls]).toEqual([['code128'], [['8960']]]);
  });

  it('freezes, and returns the picture in the requested width and quality', async () => {
    const ref = createRef<CameraHandle>();
    draw({ ref });
    expect(screen.getByTestId('camera').props.pictureSize).toBe('2048x1536');
    const picture = await ref.current?.takePicture({ width: 1024, quality: 0.8 });
    expect(picture).toEqual({ uri: 'file://whole@0.8', width: 1024, base64: 'QQ==' });
    expect(mockCamera.pausePreview).toHaveBeenCalled();
  });

  it('offers the settings when the customer has refused it, and takes no picture', async () => {
    const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
    const ref = createRef<CameraHandle>();
    mockCamera.isGranted = false;
    draw({ ref });
    screen.getByText('unavailable').props.onPress();
    expect(openSettings).toHaveBeenCalled();
    await expect(ref.current?.takePicture({ width: 1024, quality: 1 })).rejects.toThrow();
  });

  it('reports when it can take pictures, and when it no longer can', () => {
    const onReadyChange = jest.fn();
    draw({ onReadyChange });
    expect(onReadyChange).toHaveBeenLastCalledWith(false);
    act(() => void screen.getByTestId('camera').props.onCameraReady());
    expect(onReadyChange).toHaveBeenLastCalledWith(true);
    screen.unmount();
    expect(onReadyChange).toHaveBeenLastCalledWith(false);
  });

  describe('in use by another app', () => {
    beforeEach(() => jest.useFakeTimers());
    afterEach(() => jest.useRealTimers());

    const start = () => act(() => void screen.getByTestId('camera').props.onCameraReady());
    const comeBack = () =>
      act(() => {
        preview.emit.appState?.('background');
        preview.emit.appState?.('active');
      });

    it('shows a notice without the settings after a failure, and tries again when the customer is back', () => {
      draw();
      const { onMountError, onCameraReady } = screen.getByTestId('camera').props;
      act(() => void onMountError());
      act(() => void onCameraReady());
      expect(screen.getByText('unavailable').props.onPress).toBeUndefined();
      expect(screen.queryByTestId('camera')).toBeNull();
      comeBack();
      start();
      expect(screen.queryByText('unavailable')).toBeNull();
    });

    it('shows a notice when it has not started after five seconds, until it starts', () => {
      draw();
      act(() => jest.advanceTimersByTime(4999));
      expect(screen.queryByText('unavailable')).toBeNull();
      act(() => jest.advanceTimersByTime(1));
      expect(screen.getByText('unavailable').props.onPress).toBeUndefined();
      start();
      expect(screen.queryByText('unavailable')).toBeNull();
    });
  });
});

describe('the eSIM', () => {
  test.each([
    ['android', 'granted', true],
    ['android', 'denied', false],
    ['android', 'blocked', true],
    ['android', undefined, false],
    ['ios', undefined, true],
  ] as const)('on %s with the answer %j may be installed: %s', async (os, answer, isAllowed) => {
    jest.replaceProperty(platform, 'os', os);
    (request as jest.Mock).mockImplementation(answer ? async () => answer : rejects);
    expect(await eSim.requestPermission()).toBe(isAllowed);
    expect(jest.mocked(request).mock.calls).toEqual(os === 'ios' ? [] : [['state']]);
  });

  const profile = { iccid: '8960', matchingId: 'ID', confirmationCode: 'LPA:1$host$ID', address: 'host' };

  test.each([
    ['android', profile],
    ['ios', { iccid: '8960', matchingId: 'ID', address: 'host' }],
  ] as const)('%s gets %j', async (os, told) => {
    jest.replaceProperty(platform, 'os', os);
    await eSim.install(profile);
    expect(jest.mocked(SimCardsManager.setupEsim).mock.lastCall).toEqual([told]);
  });

  test("counts as not installed after the system's failure, whose message is dropped", async () => {
    jest.mocked(SimCardsManager.setupEsim).mockResolvedValueOnce(true).mockImplementationOnce(rejects);
    expect([await eSim.install(profile), await eSim.install(profile)]).toEqual([true, false]);
  });

  test('counts as not installed when Android has not answered for minutes', async () => {
    jest.useFakeTimers();
    jest.mocked(SimCardsManager.setupEsim).mockReturnValueOnce(new Promise(() => {}));
    const isInstalled = eSim.install(profile);
    await jest.advanceTimersByTimeAsync(10 * 60_000);
    jest.useRealTimers();
    expect(await isInstalled).toBe(false);
  });
});
