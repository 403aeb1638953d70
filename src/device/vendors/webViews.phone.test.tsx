import { act, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { iPhoneModals, passTime } from '@test/phone/iPhoneModals';
import { endPageProcess } from '@test/phone/webView';
import { drawOverlays } from '@test/phone/window';

import { captcha } from './captcha';
import { cardForm } from './payment/cardForm';

beforeEach(() => {
  jest.useFakeTimers();
  iPhoneModals.start('is lost');
});
afterEach(() => jest.useRealTimers());

const showCaptcha = () => captcha.show({ siteKey: 'site-key', language: 'en' });

test.each([
  ['captcha', showCaptcha, 'error'],
  [
    'card-form',
    () => cardForm.show({ clientToken: 'token', holder: {}, labels: { confirm: 'Confirm', cancel: 'Cancel' } }),
    {},
  ],
])('the %s closes when the system has ended its page', async (testID, show, answer) => {
  drawOverlays();
  const answered = await act(async () => ({ answer: show() }));
  await endPageProcess(screen.getByTestId(testID));
  passTime(1000);
  expect(screen.queryByTestId(testID)).toBeNull();
  expect(await answered.answer).toEqual(answer);
});

test('the captcha ends with the window in which it was opened', async () => {
  const { unmount } = drawOverlays();
  const answered = await act(async () => ({ answer: showCaptcha() }));
  expect(screen.getByTestId('captcha')).toBeTruthy();
  unmount();
  drawOverlays();
  expect(screen.queryByTestId('captcha')).toBeNull();
  expect(await answered.answer).toBe('cancel');
});

test("the captcha's links open outside", async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  drawOverlays();
  await act(async () => void showCaptcha());
  for (const targetUrl of ['https://captcha.example/terms', 'bank://pay'])
    await act(async () => screen.getByTestId('captcha').props.onOpenWindow({ nativeEvent: { targetUrl } }));
  expect(open.mock.calls).toEqual([['https://captcha.example/terms']]);
  // Closes the captcha, which would otherwise lie over the next test's page.
  await endPageProcess(screen.getByTestId('captcha'));
});
