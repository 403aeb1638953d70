import type { Page } from '@playwright/test';

import { expect, openWelcome, signIn, signInLink, skipOnboarding, tab, test, type PreviewHandle } from '../support';

const before = 'data:text/plain,before';

const expectScreen = (preview: PreviewHandle, route: string) => expect.poll(preview.route).toBe(route);

/**
 * Presses Back, and waits until the app can take the next press. Also checks that no history entry on the way has a
 * link.
 */
async function pressBack(page: Page) {
  const links = await page.evaluate(
    () =>
      new Promise<string[]>(resolve => {
        const passed: string[] = [];
        window.addEventListener('popstate', () => {
          passed.push(location.hash);
          if (history.state.depth > 0) resolve(passed);
        });
        history.back();
      }),
  );
  expect(links.join('')).toBe('');
}

async function openTwoPages(page: Page, preview: PreviewHandle, first: string) {
  await expectScreen(preview, first);
  await preview.navigate('styleGuide');
  await preview.navigate('languageSelector');
  await expect(page.getByRole('heading', { name: /language/i })).toBeVisible();
}

for (const [visit, first, path] of [
  ['first visit', 'welcome', '/'],
  ['reload', 'welcome', '/'],
  ['new fragment', 'welcome', '/'],
  ['link', 'selectSimType', '/#activate/selectSimType'],
] as const) {
  test(`Back goes back screen by screen and then leaves the page (${visit})`, async ({ page, preview }) => {
    await skipOnboarding(page);
    await page.goto(before);
    await page.goto(path);
    if (visit === 'reload') await page.reload();
    if (visit === 'new fragment') {
      await page.evaluate(() => void (location.hash = 'nowhere'));
      await page.waitForFunction(() => history.state?.depth === 2);
    }
    await openTwoPages(page, preview, first);

    await pressBack(page);
    await expectScreen(preview, 'styleGuide');
    await pressBack(page);
    await expectScreen(preview, first);
    await page.evaluate(() => history.back());
    await expect(page).toHaveURL(before);
  });
}

test('two presses in a row go back by two pages', async ({ page, preview }) => {
  await signIn(page, 'aina');
  await tab(page, 'account').click();
  await page.getByRole('button', { name: 'Settings' }).click();
  await page.getByRole('button', { name: /language/i }).click();
  await expectScreen(preview, 'languageSelector');
  await page.evaluate(() => {
    window.addEventListener('popstate', () => history.back(), { once: true });
    history.back();
  });
  await expectScreen(preview, 'profile');
});

test('a tab without an earlier page is ready to close after one press on the first page', async ({ page, context }) => {
  await openWelcome(page);
  const opened = context.waitForEvent('page');
  await page.evaluate(() => void window.open('/', '_blank', 'noopener'));
  const fresh = await opened;
  for (let visit = 0; visit < 2; visit++) {
    await fresh.getByRole('button', { name: 'Activate a SIM' }).click();
    await fresh.getByRole('button', { name: 'Back' }).click();
  }
  await signInLink(fresh).waitFor();
  await fresh.evaluate(() => history.back());
  await expect.poll(() => fresh.evaluate(() => history.state.depth)).toBe(0);
});

test('an open dialog takes the press, also one that cannot be closed', async ({ page, control, preview }) => {
  await control.setMinimumVersion('99.0.0');
  await page.goto(before);
  await page.goto('/');
  const notice = page.getByRole('dialog', { name: 'Please update the app' });
  await expect(notice).toBeVisible();

  await pressBack(page);
  await expect(notice).toBeVisible();
  expect(await preview.calls('links.open')).toEqual([]);
});
