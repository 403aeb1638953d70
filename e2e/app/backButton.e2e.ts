import type { Page } from '@playwright/test';

import { expect, type PreviewHandle, skipOnboarding, test } from '../support';

const before = 'data:text/plain,before';

const expectScreen = (preview: PreviewHandle, route: string) => expect.poll(preview.route).toBe(route);

/** Presses Back, and waits until the app stands on its own history entry again. */
async function pressBack(page: Page) {
  await page.evaluate(
    () =>
      new Promise<void>(resolve => {
        const { depth } = history.state;
        window.addEventListener('popstate', () => history.state.depth === depth && resolve());
        history.back();
      }),
  );
}

async function openTwoPages(page: Page, preview: PreviewHandle) {
  await expectScreen(preview, 'welcome');
  await preview.navigate('styleGuide');
  await preview.navigate('languageSelector');
  await expect(page.getByRole('heading', { name: /language/i })).toBeVisible();
}

for (const visit of ['first visit', 'reload', 'new fragment']) {
  test(`Back goes back screen by screen and then leaves the page (${visit})`, async ({ page, preview }) => {
    await skipOnboarding(page);
    await page.goto(before);
    await page.goto('/');
    if (visit === 'reload') await page.reload();
    if (visit === 'new fragment') {
      await page.evaluate(() => void (location.hash = 'nowhere'));
      await page.waitForFunction(() => history.state?.depth === 2);
    }
    await openTwoPages(page, preview);

    await pressBack(page);
    await expectScreen(preview, 'styleGuide');
    await pressBack(page);
    await expectScreen(preview, 'welcome');
    await page.evaluate(() => history.back());
    await expect(page).toHaveURL(before);
  });
}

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
