/*
 * Checks the frame around the pages: the tabs, the way back, scrolling in a wide window and the
 * notice that blocks an outdated app. The tests steer the app by clicks and keys as well as
 * through `preview`, which also records calls to the platform's functions.
 */
import { expect, signIn, test } from '../support';

for (const path of ['/', '/ios']) {
  test(`tabs and pages open where the customer is (${path})`, async ({ page, preview }) => {
    await signIn(page, 'aina', path);
    await expect(page.getByRole('tab')).toHaveText(['Home', 'Payment', 'Help', 'Account']);

    // With the Ctrl key, a link would open in another window.
    await page.getByRole('tab', { name: 'Help' }).click({ modifiers: ['ControlOrMeta'] });
    await expect(page.getByRole('tab', { name: 'Help' })).toHaveAttribute('aria-selected', 'true');

    await preview.navigate('payments');
    await expect(page.getByRole('tab', { name: 'Payment' })).toHaveAttribute('aria-selected', 'true');

    await preview.navigate('rewards');
    await expect(page.getByRole('heading', { name: 'Rewards' })).toBeVisible();
    // The same target that selected a tab above now opens a page of its own on top of Rewards.
    // That is why it takes two steps back, first to Rewards and then to the tabs.
    await preview.navigate('payments');
    await expect(page.getByRole('heading', { name: 'Payments' })).toBeVisible();

    await page.getByRole('button', { name: 'Back' }).click();
    await expect(page.getByRole('heading', { name: 'Rewards' })).toBeVisible();
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(page.getByRole('tab', { name: 'Payment' })).toBeVisible();
  });
}

test('in a wide window the mouse wheel scrolls the page from beside the frame, too', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 600 });
  await signIn(page, 'aina');
  await page.getByRole('heading', { name: 'Going Abroad?' }).waitFor();
  const firstCard = page.getByRole('heading', { name: 'Roaming', exact: true });
  await expect(firstCard).toBeInViewport();
  // This point lies left of the frame, so the wheel event doesn't start on the page's own content.
  await page.mouse.move(100, 300);
  await page.mouse.wheel(0, 600);
  await expect(firstCard).not.toBeInViewport();
});

test('an outdated app can only be updated', async ({ page, control, preview, platform }) => {
  await control.setMinimumVersion('99.0.0');
  await page.goto('/');
  const notice = page.getByRole('dialog', { name: 'Please update the app' });
  await expect(notice).toBeVisible();

  // Escape and a click in the corner would close an ordinary dialog; this one has to stay.
  await page.keyboard.press('Escape');
  await page.mouse.click(5, 5);
  await expect(notice).toBeVisible();

  await notice.getByRole('button', { name: 'Update' }).click();
  await expect.poll(() => preview.calls('links.open')).toEqual([[`${platform.url}/pages/update`]]);
});
