import { chromium, type Page } from '@playwright/test';
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

import { PRIVATE_ROOT } from '../../devserver/http/paths';
import { expect, followLink, signInByHand, signOut, tab, test as base, tokenOf } from '../support';
import { lineShown } from '../support/dashboard';

const ID_NUMBER = '900101-14-1234';
const PHONE_NUMBER = '01123456702';

/** Returns the secrets that are in any file of the folder. */
function secretsIn(folder: string) {
  const files = readdirSync(folder, { recursive: true, withFileTypes: true }).filter(entry => entry.isFile());
  const contents = files.map(file => readFileSync(path.join(file.parentPath, file.name)));
  return [ID_NUMBER, PHONE_NUMBER].filter(secret =>
    contents.some(content => content.includes(secret) || content.includes(secret, 0, 'utf16le')),
  );
}

const readPlainly = (page: Page, url: string, Authorization: string) =>
  page.evaluate(async ([address, headers]) => (await fetch(address, { headers })).text(), [
    url,
    { Authorization },
  ] as const);

/**
 * Runs a visit in a browser of its own, and returns the secrets that are in the browser's folder after it has closed.
 */
const test = base.extend<{ leftBy: (visit: (page: Page) => Promise<unknown>) => Promise<string[]> }>({
  leftBy: ({ baseURL, launchOptions }, use, info) =>
    use(async visit => {
      const folder = info.outputPath('profile');
      // The search can't read compressed files.
      const extraHTTPHeaders = { 'Accept-Encoding': 'identity' };
      const browser = await chromium.launchPersistentContext(folder, { ...launchOptions, baseURL, extraHTTPHeaders });
      await visit(await browser.newPage());
      await browser.close();
      return secretsIn(folder);
    }),
});

test('a closed browser holds nothing of a customer who has signed out', async ({ leftBy, control }) => {
  const left = await leftBy(async page => {
    await signInByHand(page, 'aina');
    await lineShown(page);
    for (const name of ['payments', 'help', 'account'] as const) await tab(page, name).click();
    for (const link of ['orders', 'lineSelector', 'myIssue', 'profile']) {
      await followLink(page, `connected/${link}`);
      await page.waitForLoadState('networkidle');
    }
    await signOut(page);
  });
  expect(await control.requests(`${PRIVATE_ROOT}/individual`)).not.toEqual([]);
  expect(left).toEqual([]);
});

test('the search would find what a plain request leaves', async ({ leftBy }) => {
  const left = await leftBy(async page => {
    const token = await tokenOf(page, 'aina');
    await page.goto('/');
    for (const name of ['individual', 'product']) await readPlainly(page, `${PRIVATE_ROOT}/${name}`, token);
  });
  expect(left).toEqual([ID_NUMBER, PHONE_NUMBER]);
});
