import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { OverlayHost } from '@/device/overlay';
import { openDialogs } from '@/device/phone/openDialogs';
import { preview } from '@/device/standIns/preview';
import { captcha } from '@/device/vendors/captcha.native';
import { SnackbarModal } from '@/kit/modals/SnackbarModal';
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
