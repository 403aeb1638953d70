import { alerts } from '@test/phone/alerts';
import { followAppState, leaveApp, returnToApp } from '@test/phone/appState';

import { PRESS_DELAY } from '../PressGuard';
import { dialog } from './dialog';

// Runs twice, as iOS and as Android: see jest.config.js.

const settle = () => jest.advanceTimersByTimeAsync(PRESS_DELAY);
const ask = (title: string) => dialog.show({ title, buttons: ['No', 'Yes'], isDismissable: false });

beforeEach(() => {
  jest.useFakeTimers();
  followAppState();
});
afterEach(() => jest.useRealTimers());

const answers: unknown[] = [];

async function askTwice() {
  answers.length = 0;
  void ask('First').then(answer => answers.push(answer));
  void ask('Second');
  await settle();
}

test.each([
  ['in the instant in which the customer leaves the app', () => leaveApp(askTwice)],
  ['before she leaves the app', () => askTwice().then(() => leaveApp())],
])('an alert that is asked for %s shows once at her return, and the next one follows', async (_, askAndLeave) => {
  await askAndLeave();
  await settle();
  returnToApp();
  await settle();
  expect(alerts.titles()).toEqual(['First']);
  expect(answers).toEqual([]);

  alerts.press('Yes');
  await settle();
  expect(answers).toEqual(['Yes']);
  expect(alerts.titles()).toEqual(['Second']);
  alerts.press('Yes');
});
