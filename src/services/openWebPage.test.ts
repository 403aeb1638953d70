/*
 * Checks how `showWebPage` behaves in a browser: a blocked tab leads to a dialog and a second
 * attempt, an unusable address to a toast.
 */
import { platform } from '@/config/platform';
import { preview } from '@/device/standIns/preview';
import { t } from '@/i18n';
import { callsTo } from '@test/device';

import { showWebPage } from './openWebPage';
import { Toast, toastOutlet } from './toast';

const PAGE = 'https://partner.example/track';

beforeEach(() => void jest.replaceProperty(platform, 'os', 'web'));
afterEach(() => {
  jest.restoreAllMocks();
  Toast.hide();
});

/**
 * `showWebPage` returns no promise, so this waits one turn of the event loop for its chain of
 * promises.
 */
const show = async (url: string) => {
  showWebPage(url);
  await new Promise(setImmediate);
};

it.each([
  ['an open tab', [true], 0],
  ['a blocked tab', [false, true], 1],
])('opens a web page in a browser, with %s', async (_, answers, dialogs) => {
  preview.answers['dialog.show'] = t('blockedPage.open');
  // Each read takes the next answer: with `[false, true]` the first attempt fails and the one
  // after the dialog succeeds.
  Object.defineProperty(preview.answers, 'links.open', { configurable: true, get: () => answers.shift() });
  await show(PAGE);
  expect(callsTo('links.open')).toEqual(Array(dialogs + 1).fill([PAGE]));
  expect(callsTo('dialog.show')).toHaveLength(dialogs);
});

it('tells the customer when the build lacks the address', async () => {
  await show('undefined/terms');
  expect(callsTo('links.open')).toEqual([]);
  expect(toastOutlet.current()?.message).toBe(t('error.webError'));
});
