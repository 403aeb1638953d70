import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { reloadAppAsync } from 'expo';
import { getItemAsync, setItemAsync } from 'expo-secure-store';
import { hideAsync, setOptions } from 'expo-splash-screen';
import { Alert, AppState, BackHandler, I18nManager, Linking, Share, Text } from 'react-native';
import ImagePicker from 'react-native-image-crop-picker';
import { checkNotifications, requestNotifications } from 'react-native-permissions';

import { fails, rejects } from '@test/vendors';

import { OverlayHost } from '../overlay';
import { preview } from '../standIns/preview';
import { appState } from './appState.native';
import { backKey } from './backKey.native';
import { device } from './device.native';
import { dialog } from './dialog.native';
import { GestureRoot } from './GestureRoot.native';
import { launchScreen } from './launchScreen.native';
import { layoutDirection } from './layoutDirection.native';
import { notificationPermission } from './notificationPermission.native';
import { openDialogs } from './openDialogs';
import { photo } from './photo.native';
import { secureStore } from './secureStore.native';
import { shareSheet } from './shareSheet.native';
import { systemLinks } from './systemLinks.native';

jest.mock('expo', () => ({ reloadAppAsync: jest.fn() }));
jest.mock('expo-splash-screen', () => ({
  preventAutoHideAsync: jest.fn(),
  setOptions: jest.fn(),
  hideAsync: jest.fn(),
}));
jest.mock('expo-secure-store', () => ({ getItemAsync: jest.fn(), setItemAsync: jest.fn() }));
jest.mock('expo-localization', () => ({ getLocales: () => [{ languageTag: 'ms-MY' }] }));
jest.mock('react-native-device-info', () => {
  const unavailable = () => {
    throw new Error('unavailable');
  };
  const getStartupTime = async () => 1000;
  return { getUniqueId: async () => 'unique', getModel: unavailable, hasHms: unavailable, getStartupTime };
});
jest.mock('react-native-image-crop-picker', () => ({ openCamera: jest.fn(), openPicker: jest.fn() }));
jest.mock('react-native-permissions', () => ({ checkNotifications: jest.fn(), requestNotifications: jest.fn() }));

test('a fact about the phone that cannot be read is null', async () => {
  const facts = [device.languageTag(), await device.uniqueId(), device.model(), await device.hasHuaweiServices()];
  expect(facts).toEqual(['ms-MY', 'unique', null, false]);
});

test('the secure store uses a key that the system accepts, and rejects when a read fails', async () => {
  await secureStore.set('@vlmr/bearerToken', 'token');
  expect(setItemAsync).toHaveBeenCalledWith('vlmr.bearerToken', 'token');
  jest.mocked(getItemAsync).mockImplementation(rejects);
  await expect(secureStore.get('@vlmr/bearerToken')).rejects.toBeDefined();
});

describe('a dialog', () => {
  const press =
    (answer: string | null, after = 600): typeof Alert.alert =>
    (_title, _text, buttons, options) => {
      jest.setSystemTime(Date.now() + after);
      if (answer === null) options?.onDismiss?.();
      else buttons?.find(({ text }) => text === answer)?.onPress?.();
    };
  const request = { title: 'Leave?', buttons: ['No', 'Yes'], isDismissable: true };

  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test('returns the button that was pressed, or null when it was dismissed', async () => {
    const alert = jest
      .spyOn(Alert, 'alert')
      .mockClear()
      .mockImplementationOnce(press('Yes'))
      .mockImplementationOnce(press(null));
    expect(await dialog.show({ ...request, isDismissable: false })).toBe('Yes');
    expect(await dialog.show(request)).toBeNull();
    expect(alert.mock.calls.map(call => call[3]?.cancelable)).toEqual([false, true]);
  });

  test.each(['Yes', null])('is shown again if the answer (%j) comes too early to have been read', async early => {
    const alert = jest
      .spyOn(Alert, 'alert')
      .mockClear()
      .mockImplementationOnce(press(early, 180))
      .mockImplementationOnce(press('No'));
    expect(await dialog.show(request)).toBe('No');
    expect(alert).toHaveBeenCalledTimes(2);
  });

  test('waits until the app is in front again', async () => {
    const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation(press('Yes'));
    preview.emit.appState?.('background');
    const answered = dialog.show(request);
    await Promise.resolve();
    expect(alert).not.toHaveBeenCalled();
    preview.emit.appState?.('active');
    expect(await answered).toBe('Yes');
  });
});

test('a notification permission that cannot be read is denied', async () => {
  jest.mocked(checkNotifications).mockImplementation(fails);
  jest.mocked(requestNotifications).mockResolvedValue({ status: 'granted', settings: {} });
  expect(await notificationPermission.read()).toBe('denied');
  expect(await notificationPermission.request(['alert', 'sound'])).toBe('granted');
  expect(requestNotifications).toHaveBeenCalledWith(['alert', 'sound']);
});

test('a photo is cut to a small square, below a header in the given colours; cancelling is no failure', async () => {
  const header = { title: 'Move & Scale', color: '#233646', textColor: '#ffffff', isDark: true };
  jest.mocked(ImagePicker.openCamera).mockResolvedValue(Object({ path: 'file:///a.jpg', mime: 'image/jpeg', size: 9 }));
  expect(await photo.take(header)).toEqual({ path: 'file:///a.jpg', mime: 'image/jpeg' });
  expect(ImagePicker.openCamera).toHaveBeenCalledWith(
    expect.objectContaining({
      width: 300,
      height: 300,
      cropping: true,
      cropperCircleOverlay: true,
      compressImageQuality: 0.5,
      cropperToolbarTitle: 'Move & Scale',
      cropperToolbarColor: '#233646',
      cropperToolbarWidgetColor: '#ffffff',
      cropperStatusBarLight: false,
      showCropGuidelines: false,
      showCropFrame: false,
      hideBottomControls: true,
      enableRotationGesture: true,
    }),
  );

  jest
    .mocked(ImagePicker.openPicker)
    .mockRejectedValueOnce({ code: 'E_PICKER_CANCELLED' })
    .mockImplementationOnce(fails);
  expect(await photo.pick(header)).toBeNull();
  await expect(photo.pick(header)).rejects.toThrow();

  jest.mocked(ImagePicker.openPicker).mockResolvedValueOnce(Object({}));
  await photo.pickWhole();
  const [options] = jest.mocked(ImagePicker.openPicker).mock.lastCall ?? [];
  expect(options).toMatchObject({ compressImageMaxWidth: 2048, compressImageMaxHeight: 2048 });
});

test('the launch screen fades, and a restart that fails takes its cover away', async () => {
  await launchScreen.hide();
  expect(setOptions).toHaveBeenCalledWith({ fade: true });
  expect(hideAsync).toHaveBeenCalled();

  render(<OverlayHost />);
  await act(launchScreen.cover);
  expect(screen.queryByTestId('launch-cover')).not.toBeNull();
  jest.mocked(reloadAppAsync).mockImplementation(fails);
  await act(() => expect(launchScreen.restart()).rejects.toThrow());
  expect(screen.queryByTestId('launch-cover')).toBeNull();
});

test('a failure to turn the layout is ignored', () => {
  const force = jest.spyOn(I18nManager, 'forceRTL').mockImplementation(fails);
  layoutDirection.forceRightToLeft(true);
  expect(force).toHaveBeenCalledWith(true);
});

test.each([
  { event: 'change', source: AppState, module: appState, sent: 'extension', heard: 'inactive' },
  { event: 'url', source: Linking, module: systemLinks, sent: { url: 'zorbik://welcome' }, heard: 'zorbik://welcome' },
  { event: 'hardwareBackPress', source: BackHandler, module: backKey, sent: undefined, heard: undefined },
])('the listener hears "$event" until it unsubscribes', ({ event, source, module, sent, heard }) => {
  const [listener, remove] = [jest.fn(), jest.fn()];
  const add = jest.fn().mockReturnValue({ remove });
  Object.assign(source, { addEventListener: add });

  const unsubscribe = module.subscribe(listener);
  expect(add).toHaveBeenCalledWith(event, expect.any(Function));
  add.mock.calls[0][1](sent);
  expect(listener).toHaveBeenCalledWith(heard);
  unsubscribe();
  expect(remove).toHaveBeenCalled();
});

const invitation = { title: 'Join', message: 'Code', buttons: { share: '', cancel: '' }, copy: jest.fn() };

test('a message counts as shared unless the sheet was dismissed or failed', async () => {
  jest
    .spyOn(Share, 'share')
    .mockResolvedValueOnce({ action: Share.sharedAction })
    .mockResolvedValueOnce({ action: Share.dismissedAction })
    .mockRejectedValueOnce(new Error('no activity'));
  const share = () => shareSheet.share(invitation);
  expect([await share(), await share(), await share()]).toEqual([true, false, false]);
});

test.each([
  ['share sheet', () => shareSheet.share(invitation)],
  ['photo library', photo.pickWhole],
])("the system's %s counts as a dialog until it is closed", async (_, open) => {
  let close = (_result: unknown) => {};
  const shown = new Promise<unknown>(resolve => (close = resolve));
  jest.spyOn(Share, 'share').mockReturnValue(Object(shown));
  jest.mocked(ImagePicker.openPicker).mockReturnValue(Object(shown));
  const closed = open();
  expect(openDialogs.areAny()).toBe(true);
  close({});
  await closed;
  expect(openDialogs.areAny()).toBe(false);
});

test('a share sheet that never reports its end counts as closed once the customer touches the app', () => {
  jest.spyOn(Share, 'share').mockReturnValue(new Promise(() => {}));
  render(
    <GestureRoot>
      <Text>Page</Text>
    </GestureRoot>,
  );
  void shareSheet.share(invitation);
  expect(openDialogs.areAny()).toBe(true);
  fireEvent(screen.getByText('Page'), 'touchStart');
  expect(openDialogs.areAny()).toBe(false);
});
