/*
 * Closes the page that holds the statement sheet at two moments, while its question is open and
 * right after "Send", and checks that iPhoneModals then counts no dialog. OverlayHost is rendered
 * beside the sheet rather than inside it, so it outlives the page.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { appStore } from '@test/appStore';
import { iPhoneModals, passTime } from '@test/phone/iPhoneModals';

import { OverlayHost } from '@/device/overlay';
import { PRESS_DELAY } from '@/device/PressGuard';
import { t } from '@/i18n';

import { EmailStatementBottomSheet } from './EmailStatementBottomSheet';

// Runs twice, as iOS and as Android: see jest.config.js.

const shows = (text: string) => screen.queryByText(text) !== null;

function press(name: string) {
  // getAllByRole throws if no button has the name, so the fallback only settles the type of `at`.
  // The last match counts, as one name serves two steps in a row.
  fireEvent.press(screen.getAllByRole('button', { name }).at(-1) ?? screen.root);
  passTime(2000);
}

const [email, question] = [t('Dashboard.Payments.emailStatement'), t('Dashboard.Payments.sendEStatement')];

afterEach(() => jest.useRealTimers());

test.each([
  ['while the question is open', () => {}],
  ['at "Send"', () => fireEvent.press(screen.getByRole('button', { name: t('Dashboard.Payments.send') }))],
])('a page that closes %s leaves no dialog open', async (_, step) => {
  const store = await appStore();
  // The store is awaited first, on real timers, as fake ones could stall it.
  jest.useFakeTimers();
  iPhoneModals.start('is lost');
  const app = (isPageOpen: boolean) => (
    <Provider store={store}>
      {isPageOpen && <EmailStatementBottomSheet />}
      <OverlayHost />
    </Provider>
  );
  render(app(true));
  press(email);
  press(email);
  expect(shows(question)).toBe(true);

  // The sheet is back with the chosen period.
  press(t('cancel'));
  expect([shows(question), shows(t('Dashboard.Payments.selectPeriod'))]).toEqual([false, true]);
  press(email);
  passTime(PRESS_DELAY);
  step();
  screen.rerender(app(false));
  passTime(2000);
  expect(iPhoneModals.count()).toBe(0);
});
