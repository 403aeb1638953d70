/*
 * Checks which language and wording the app shows, when a change takes effect and what lasts.
 * Texts can come from the app itself or from label files, and the tests replace, delay or spoil
 * those files to see which source wins. The four tabs serve as the sample in most checks.
 */
import type { Page } from '@playwright/test';

import { expect, holdBack, signIn, skipOnboarding, skipSplash, storeSignIn, test } from '../support';
import { stopTheClock } from '../support/clock';

const ENGLISH_TABS = ['Home', 'Payment', 'Help', 'Account'];
/**
 * In the same order as the English names, because the tests replace the first entry and keep the
 * rest.
 */
const MALAY_TABS = ['Utama', 'Bayaran', 'Bantuan', 'Akaun'];

async function openTabs(page: Page) {
  await signIn(page, 'aina');
  return page.getByRole('tab');
}

test('a change of language covers the app, restarts it in Malay, and lasts', async ({ page, preview }) => {
  await page.clock.install();
  await expect(await openTabs(page)).toHaveText(ENGLISH_TABS);
  // With the clock halted, the cover stays long enough to be seen. The wait for `load` is set up
  // before the dispatch and awaited only after the clock runs again.
  await stopTheClock(page);

  const restart = page.waitForEvent('load');
  await preview.dispatch({ type: 'UPDATE_LOCALE', payload: { locale: 'ms' } });
  await expect(page.getByTestId('launch-cover')).toBeVisible();
  await page.clock.resume();
  await restart;

  await expect.poll(preview.state).toMatchObject({ localization: { locale: 'ms' } });
  await expect(page.getByTestId('launch-cover')).toBeHidden();
  await expect(page.getByRole('tab')).toHaveText(MALAY_TABS);
});

test('where the browser stores nothing, a new language holds without a restart, and with its labels', async ({
  page,
  preview,
}) => {
  const tabs = await openTabs(page);
  // The file holds a single label. The other three tabs must therefore keep the app's own Malay
  // texts.
  await page.route('**/pelvar_label_ms.json', route => route.fulfill({ json: { home: 'Rumah' } }));
  await page.evaluate(() => {
    // Replacing the method on the prototype reaches both local and session storage. It happens
    // after signing in, so only the change of language meets the full storage.
    Storage.prototype.setItem = () => {
      throw new DOMException('Full', 'QuotaExceededError');
    };
  });
  await preview.dispatch({ type: 'UPDATE_LOCALE', payload: { locale: 'ms' } });
  await expect(tabs).toHaveText(['Rumah', ...MALAY_TABS.slice(1)]);
  await expect.poll(preview.state).toMatchObject({ loadingStatus: { updateLocale: { isLoading: false } } });
  // A restart would lose a language that could not be stored, so none may be requested.
  expect(await preview.calls('launchScreen.restart')).toEqual([]);
});

test("the platform stores a customer's language and device, and keeps the rest of the preference", async ({
  page,
  preview,
  control,
}) => {
  const email = 'aina@example.com';
  const preference = async () => (await control.customer(email)).login.customerPreference;
  const before = await preference();

  await signIn(page, 'aina');
  await expect.poll(preview.state).toMatchObject({ customer: { data: { email } } });
  await preview.dispatch({ type: 'UPDATE_LOCALE', payload: { locale: 'ms' } });

  // Everything read before signing in must still be there, with only these two entries set or
  // replaced.
  await expect.poll(preference).toEqual({ ...before, language: 'ms', deviceId: 'android-preview-installation' });
});

test('a late label file changes the page that is open', async ({ page }) => {
  const release = await holdBack(page, '**/pelvar_label_en.json', { json: { home: 'Start' } });
  const tabs = await openTabs(page);
  await expect(tabs).toHaveText(ENGLISH_TABS);
  release();
  await expect(tabs).toHaveText(['Start', ...ENGLISH_TABS.slice(1)]);
});

test.describe('on a Malay phone', () => {
  test.use({ locale: 'ms-MY' });

  test('if the Malay label file is a web page, the app loads the English file, and its texts stay Malay', async ({
    page,
  }) => {
    // After a slash the name must begin with `label_`, so this pattern doesn't catch
    // `pelvar_label_ms.json`.
    await page.route('**/label_ms.json', route => route.fulfill({ contentType: 'text/html', body: '<h1>Sorry</h1>' }));
    await page.route('**/label_en.json', route => route.fulfill({ json: { home: 'Start' } }));
    const english = page.waitForRequest('**/label_en.json');
    const edition = page.waitForResponse('**/pelvar_label_ms.json');
    const tabs = await openTabs(page);
    // Both files have to be through before the tabs are read. Otherwise the Malay texts could pass
    // the check before the English "Start" had a chance to replace one.
    await Promise.all([english, edition]);
    await expect(tabs).toHaveText(MALAY_TABS);
  });
});

test('texts show before their font is loaded, and hardly move when it is', async ({ page }) => {
  const release = await holdBack(page, '**/*.woff2');
  await Promise.all([skipOnboarding(page), skipSplash(page), storeSignIn(page, 'aina')]);
  // The page's "load" may wait for the font.
  await page.goto('/', { waitUntil: 'commit' });
  const label = page.getByRole('tab').getByText('Payment');
  const before = await label.boundingBox();

  release();
  await page.waitForFunction(() => document.fonts.status === 'loaded');
  const after = await label.boundingBox();
  // A different width proves that the font was really exchanged.
  expect(after?.width).not.toBe(before?.width);
  // A precision of 0.7 allows a difference of 10^-0.7 / 2, so the width may change by just under
  // 10 percent. A missing box gives `NaN` and fails.
  expect((after?.width ?? NaN) / (before?.width ?? NaN)).toBeCloseTo(1, 0.7);
  expect(after?.y).toBe(before?.y);
});
