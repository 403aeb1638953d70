// Tests the start with the whole splash, which the other tests skip.
import { readdirSync, readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';
import sharp from 'sharp';

import { previewDir } from '../../scripts/lib/preview.mjs';
import { expect, holdBack, signIn, signInLink, skipOnboarding, storeSignIn, tab, test, type Control } from '../support';
import { allowance } from '../support/dashboard';

const SCRIPTS = '/_expo/static/js/web';
const ALL_SCRIPTS = `${SCRIPTS}/*`;

/**
 * Finds the script with the Malay texts. The bundler calls it "index" like other scripts, so look for a Malay text in
 * it.
 */
function malayScript() {
  const folder = previewDir + SCRIPTS;
  const names = readdirSync(folder).filter(name => name.endsWith('.js'));
  return `${SCRIPTS}/${names.find(name => readFileSync(`${folder}/${name}`, 'utf8').includes('Log Masuk'))}`;
}

const pageSplash = (page: Page) => page.locator('#splash');

async function pingsAndLineReads(control: Control) {
  const names = (await control.requests()).map(({ path }) => path.split('/').pop());
  return names.filter(name => name === 'ping' || name === 'product');
}

test.beforeEach(({ page }) => skipOnboarding(page));

for (const width of [390, 1280]) {
  test(`the page draws the splash before any script, and nothing moves when the app takes over (${width} wide)`, async ({
    page,
  }) => {
    // Don't use `page.screenshot()`, which waits until the page has loaded.
    const tools = await page.context().newCDPSession(page);
    async function pixels() {
      const { data } = await tools.send('Page.captureScreenshot');
      return sharp(Buffer.from(data, 'base64')).greyscale().raw().toBuffer();
    }
    await page.setViewportSize({ width, height: 844 });
    // A day without a celebration, which may have its own logo.
    await page.clock.setFixedTime('2026-11-18T12:00+08:00');
    await holdBack(page, '**/ping');
    const release = await holdBack(page, ALL_SCRIPTS);
    await page.goto('/', { waitUntil: 'commit' });
    // Wait until the logo is drawn: only the word in it is this dark.
    await expect(async () => expect((await pixels()).some(shade => shade < 80)).toBe(true)).toPass();
    const before = await pixels();

    release();
    await expect(pageSplash(page)).toHaveCount(0);
    const after = await pixels();
    expect(after.filter((shade, at) => Math.abs(shade - before.readUInt8(at)) > 24)).toHaveLength(0);
  });
}

test("the splash's three seconds count from the first paint, even if the scripts come later", async ({
  page,
  control,
}) => {
  const PAINT = `performance.getEntriesByName('first-contentful-paint')[0]?.startTime`;
  const PING = `performance.getEntriesByName(location.origin + '/ping')[0].startTime`;
  await page.goto('/');
  await signInLink(page).waitFor();
  expect(await page.evaluate(`${PING} - ${PAINT}`)).toBeGreaterThan(2990);

  const release = await holdBack(page, ALL_SCRIPTS);
  await storeSignIn(page, 'aina');
  await page.reload({ waitUntil: 'commit' });
  await page.waitForFunction(`performance.now() - ${PAINT} > 3000`);
  release();
  await expect(allowance(page, 'Data')).toBeVisible();
  // If the splash had time left, the app would have read the lines ahead.
  expect(await pingsAndLineReads(control)).toEqual(['ping', 'ping', 'product']);
});

for (const path of ['/', '/ios']) {
  test(`the dashboard's reads go out during the splash, and not again (${path})`, async ({
    page,
    control,
    preview,
  }) => {
    // Gives the splash all of its time, however slow this machine is.
    await preview.answer('launchScreen.timeShown', 0);
    await storeSignIn(page, 'aina');
    await page.goto(path);
    await expect(allowance(page, 'Data')).toBeVisible();
    expect(await pingsAndLineReads(control)).toEqual(['product', 'ping']);
  });
}

test('a link into the account opens after the splash', async ({ page }) => {
  await storeSignIn(page, 'aina');
  await page.goto('/#connected/profile');
  await expect(tab(page, 'account')).toHaveAttribute('aria-selected', 'true');
});

test('an invalid token ends on the welcome screen with a message, and the reads during the splash close no page that a link opened', async ({
  page,
  control,
  preview,
}) => {
  const tokenIsDropped = () => page.waitForFunction(() => !localStorage.getItem('vlmr.bearerToken'));
  async function startAt(path: string) {
    await storeSignIn(page, 'aina');
    await control.revokeTokens();
    await page.goto('about:blank');
    await page.goto(path);
    await tokenIsDropped();
  }
  await preview.answer('launchScreen.timeShown', 0);

  await startAt('/#login/resetPassword');
  expect(await preview.route()).toBe('resetPassword');
  expect(await control.requests('/private/v1/product')).not.toEqual([]);

  await startAt('/');
  await expect(signInLink(page)).toBeVisible();
  await expect(page.getByRole('alert')).toHaveText(/You've been signed out\./);
});

test('an English visit fetches no Malay table, and only the Latin fonts', async ({ page }) => {
  const files: string[] = [];
  page.on('request', request => files.push(request.url()));
  await signIn(page, 'aina');
  await expect(allowance(page, 'Data')).toBeVisible();
  expect(files.filter(file => /montserrat-latin-\d+/.test(file))).not.toEqual([]);
  expect(files.filter(file => file.includes('latin-ext') || file.endsWith(malayScript()))).toEqual([]);
});

test.describe('in Malay', () => {
  test.use({ locale: 'ms-MY' });

  test('the splash stands until the table has come, so no English shows first', async ({ page }) => {
    const release = await holdBack(page, malayScript());
    const asked = page.waitForRequest(malayScript());
    const screens = page.waitForResponse('**/web/screens-*.js');
    await storeSignIn(page, 'aina');
    await page.goto('/', { waitUntil: 'commit' });
    await Promise.all([asked, screens]);
    await expect(page.getByRole('main')).toHaveCount(0);
    await expect(pageSplash(page)).toBeVisible();

    release();
    await expect(tab(page, 'home')).toHaveText('Utama');
    await expect(allowance(page, 'Data')).toBeVisible();
  });

  test("the app shows English when the Malay texts can't be loaded, and keeps the choice of Malay", async ({
    page,
    preview,
  }) => {
    await page.route(malayScript(), route => route.abort());
    await signIn(page, 'aina');
    await expect(tab(page, 'home')).toHaveText('Home');
    expect(await preview.state()).toMatchObject({ localization: { locale: 'ms' } });
  });
});
