import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { OverlayHost } from '@/device/overlay';
import { openDialogs } from '@/device/phone/openDialogs';
import { preview } from '@/device/standIns/preview';
import { captcha } from '@/device/vendors/captcha.native';
import { toastRoom } from '@/kit/modals/BelowToast';
import { SnackbarModal } from '@/kit/modals/SnackbarModal';
import { navigate, navigationRef } from '@/services/navigation';
import { Toast } from '@/services/toast';

import { ToastHost } from './ToastHost';

jest.mock('react-native-webview', () => jest.requireActual('@test/phone/webView'));

const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const notices = [
  {
    notice: 'a toast',
    show() {
      render(<ToastHost />);
      act(() => Toast.showError('Done'));
      return () => screen.queryByText(/Done/) !== null;
    },
  },
  {
    notice: 'a snackbar',
    show() {
      const onClose = jest.fn();
      render(<SnackbarModal visibility content="Done" onClose={onClose} />);
      return () => onClose.mock.calls.length === 0;
    },
  },
];

const absences = [
  {
    circumstances: 'while the app is away',
    begin() {
      preview.emit.appState?.('background');
      return () => preview.emit.appState?.('active');
    },
  },
  {
    circumstances: 'under a sheet of the system',
    begin() {
      let close = () => {};
      void openDialogs.show(() => new Promise<void>(resolve => (close = resolve)));
      return () => close();
    },
  },
];

test.each(notices.flatMap(notice => absences.map(absence => ({ ...notice, ...absence }))))(
  '$notice that appears $circumstances stays for its full time afterwards',
  async ({ show, begin }) => {
    const end = begin();
    const isThere = show();
    await pass(60_000);
    expect(isThere()).toBe(true);
    await act(async () => end());
    await pass(2900);
    expect(isThere()).toBe(true);
    await pass(3000);
    expect(isThere()).toBe(false);
  },
);

test('a toast that appears while the captcha is open is seen after it has closed', async () => {
  render(
    <>
      <ToastHost />
      <OverlayHost />
    </>,
  );
  act(() => void captcha.show({ siteKey: 'site-key', language: 'en' }));
  act(() => Toast.showError('Done'));
  await pass(60_000);
  await act(async () => fireEvent(screen.getByTestId('captcha'), 'requestClose'));
  await pass(2900);
  expect(screen.getByText(/Done/)).toBeOnTheScreen();
});

test('a failure goes once the customer has had its time and has left its page, in either order', async () => {
  const Stack = createStackNavigator();
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen name="topUp">{() => null}</Stack.Screen>
        <Stack.Screen name="rewards">{() => null}</Stack.Screen>
      </Stack.Navigator>
      <ToastHost />
    </NavigationContainer>,
  );
  const isThere = () => screen.queryByText(/Not done/) !== null;

  act(() => Toast.showFailure('Not done'));
  await pass(60_000);
  expect(isThere()).toBe(true);
  await act(async () => navigate('rewards'));
  await pass(1000);
  expect(isThere()).toBe(false);

  act(() => Toast.showFailure('Not done'));
  await act(async () => navigate('topUp'));
  await pass(4900);
  expect(isThere()).toBe(true);
  await pass(100);
  await pass(1000);
  expect(isThere()).toBe(false);
});

test('a toast lies behind the status bar, so the page makes room only for the rest of it', async () => {
  const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 47, left: 0, right: 0, bottom: 0 } };
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <ToastHost />
    </SafeAreaProvider>,
  );
  act(() => Toast.showError('Done'));
  fireEvent(screen.getByText(/Done/), 'layout', { nativeEvent: { layout: { height: 115 } } });
  expect(toastRoom.current()).toBe(68);
  await pass(5000);
  expect(toastRoom.current()).toBe(0);
});
