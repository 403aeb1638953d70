import type { Locator, Page } from '@playwright/test';

import { expect, followLink, test } from '../support';
import { stopTheClock } from '../support/clock';
import { gallerySection, openGallery } from '../support/gallery';
import { goBack, messageField, openHelp, row } from '../support/help';
import { openLines, openMenu } from '../support/lines';

const opener = (page: Page, name: string) => gallerySection(page, 'Dialogs').getByRole('button', { name, exact: true });
const dialogButton = (page: Page, name: string) => page.getByRole('dialog').getByRole('button', { name });

test('a confirmation runs its action once; cancel, Escape and Back run nothing', async ({ page }) => {
  await openGallery(page);
  const trigger = opener(page, 'Confirmation Modal');
  const dialog = page.getByRole('dialog', { name: 'Buy 5 GB?' });
  const refusals = [
    () => dialogButton(page, 'Cancel').click(),
    () => page.keyboard.press('Escape'),
    () => page.goBack(),
  ];

  for (const refuse of refusals) {
    await trigger.click();
    await expect(dialog.getByRole('heading', { name: 'Buy 5 GB?' })).toBeVisible();
    await refuse();
    await expect(dialog).toBeHidden();
  }
  await expect(page.getByText('Confirmations: 0')).toBeVisible();

  await trigger.click();
  await page.mouse.click(5, 5);
  await dialogButton(page, 'Confirm').click();
  await expect(dialog).toBeHidden();
  await expect(page.getByText('Confirmations: 1')).toBeVisible();
});

test('the focus goes into a dialog, stays there, and comes back', async ({ page }) => {
  await openGallery(page);
  const trigger = opener(page, 'Confirmation Modal');
  await trigger.press('Enter');
  for (const name of ['Cancel', 'Confirm', 'Cancel']) {
    await expect(dialogButton(page, name)).toBeFocused();
    await page.keyboard.press('Tab');
  }
  await dialogButton(page, 'Confirm').click({ trial: true });
  await page.keyboard.press('Space');
  await expect(trigger).toBeFocused();
  await expect(page.getByText('Confirmations: 1')).toBeVisible();
});

test('the blocking notice follows the dialog, ignores Escape and goes with its loading key', async ({
  page,
  preview,
}) => {
  await page.clock.install();
  await openGallery(page);
  await stopTheClock(page);
  await opener(page, 'Send a request').click();
  // A question takes no press for its first half second.
  await page.clock.runFor(500);
  await dialogButton(page, 'Confirm').click();

  const notice = page.getByRole('dialog').getByRole('alert');
  await expect(notice).toHaveText('Processing your request...');
  await page.keyboard.press('Escape');
  await page.mouse.click(5, 5);
  await expect(notice).toBeVisible();

  await preview.dispatch({ type: 'SET_LOADING', payload: { page: 'styleGuide', isLoading: false } });
  await expect(notice).toBeHidden();
});

test('a snackbar goes after three seconds', async ({ page }) => {
  await page.clock.install();
  await openGallery(page);
  await stopTheClock(page);
  await opener(page, 'Snackbar').click();

  const snackbar = page.getByRole('alert').filter({ hasText: 'Your changes are saved' });
  await expect(snackbar).toBeVisible();
  await page.clock.runFor(2900);
  await expect(snackbar).toBeVisible();
  await page.clock.runFor(100);
  await expect(snackbar).toBeHidden();
});

test('a notice leaves the page usable, and disappears early at a tap', async ({ page, preview }) => {
  await page.clock.install();
  await openHelp(page);
  await row(page, 'Submit a Ticket').click();
  await page.getByRole('radio', { name: 'Network Coverage' }).click();
  await stopTheClock(page);
  const notice = page.getByRole('alert').filter({ hasText: 'Your booster is active' });
  const show = () =>
    preview.dispatch({ type: 'SHOW_SNACKBAR', payload: { visibility: true, content: 'Your booster is active' } });

  await messageField(page).pressSequentially('No 5G ');
  await show();
  await expect(notice).toBeVisible();
  await page.keyboard.type('here');
  await expect(messageField(page)).toHaveValue('No 5G here');
  await goBack(page);
  await expect(messageField(page)).toBeHidden();
  await expect(notice).toBeVisible();

  await notice.click();
  await expect(notice).toBeHidden();
});

test('the help dialog offers the chat at 10:00 and not at 20:00', async ({ page, preview }) => {
  // The app reads the platform's time from each answer. Without it, the app uses the page's clock.
  await page.route(/\/api/, async route => {
    const response = await route.fetch();
    await route.fulfill({ response, headers: { ...response.headers(), date: '' } });
  });
  await page.clock.install({ time: '2026-03-02T20:00:00+08:00' });
  await openGallery(page);
  await opener(page, 'Help').click();
  await expect(dialogButton(page, 'Live Chat')).toBeDisabled();
  await page.getByRole('heading', { name: 'Need Help?' }).click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.mouse.click(5, 5);
  await expect(page.getByRole('dialog')).toBeHidden();

  await page.clock.setSystemTime('2026-03-03T10:00:00+08:00');
  await opener(page, 'Help').click();
  await dialogButton(page, 'Live Chat').click();
  await expect.poll(() => preview.calls('chat.show')).toHaveLength(1);
  await expect(page.getByRole('dialog', { name: 'Need Help?' })).toBeHidden();
});

test('a dialog stays with its page when a link opens another', async ({ page }) => {
  await openLines(page, 'aina');
  await openMenu(page, 'Mine');
  await expect(page.getByRole('dialog')).toBeVisible();
  await followLink(page, 'connected/orders');
  await expect(page.getByRole('heading', { name: 'My SIM Orders' })).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('in a wide window a dialog stays inside the frame', async ({ page }) => {
  await page.setViewportSize({ width: 1440, height: 900 });
  await openGallery(page);
  await opener(page, 'Modal').click();
  expect(await page.getByTestId('backdrop').boundingBox()).toMatchObject({ x: 360, width: 720 });
});

test('a toast covers neither the way back nor a control of a dialog, even in a small window', async ({ page }) => {
  await page.clock.install();
  await page.setViewportSize({ width: 320, height: 480 });
  await openGallery(page);
  await stopTheClock(page);
  const toast = page.getByRole('alert').filter({ hasText: 'Your number is copied.' });
  const edge = (control: Locator, side: 'top' | 'bottom') =>
    control.evaluate((element, name) => element.getBoundingClientRect()[name], side);
  const room = async (control: Locator) => {
    // React Native measures the toast after a timer.
    await page.clock.runFor(50);
    return (await edge(control, 'top')) - (await edge(toast, 'bottom'));
  };

  await opener(page, 'Toast').click();
  await expect.poll(() => room(page.getByRole('button', { name: 'Back' }).first())).toBeGreaterThanOrEqual(0);
  await page.clock.runFor(500);
  const controls = {
    'Full screen': dialogButton(page, 'Cancel').first(),
    'Scrolling modal': page.getByRole('heading', { name: 'Scrolling modal' }),
  };
  for (const [name, control] of Object.entries(controls)) {
    await opener(page, name).click();
    await expect.poll(() => room(control)).toBeGreaterThanOrEqual(0);
    await page.keyboard.press('Escape');
  }
});

test('a press just after a toast has appeared or gone presses no control that has moved there', async ({ page }) => {
  await page.clock.install();
  await openGallery(page);
  await stopTheClock(page);
  const toast = page.getByRole('alert').filter({ hasText: 'Your number is copied.' });
  const trigger = opener(page, 'Modal');
  const dialog = page.getByRole('dialog');
  const place = async () => (await trigger.boundingBox())?.y;
  // This doesn't wait until the control takes presses.
  const pressAtOnce = (control: Locator) => control.click({ force: true });
  const expectNoPressAfter = async (step: () => Promise<void>) => {
    const before = await place();
    await step();
    await expect.poll(() => page.clock.runFor(10).then(place)).not.toBe(before);
    await pressAtOnce(trigger);
    await expect(dialog).toBeHidden();
  };

  await expectNoPressAfter(() => opener(page, 'Toast').click());
  await pressAtOnce(toast.getByRole('button'));
  await expect(toast).toBeVisible();
  await page.clock.runFor(500);
  await expectNoPressAfter(() => toast.getByRole('button').click());
  await page.clock.runFor(500);
  await pressAtOnce(trigger);
  await expect(dialog).toBeVisible();
});

test('a toast over an open dialog can be closed, goes after its time, and outlasts the dialog', async ({ page }) => {
  await page.clock.install();
  await openGallery(page);
  await stopTheClock(page);
  const toast = page.getByRole('alert').filter({ hasText: 'That did not work.' });
  await opener(page, 'Modal').click();
  await dialogButton(page, 'Toast over it').click();
  // Neither the toast nor what it moves takes a press in its first half second.
  await page.clock.runFor(500);
  await toast.getByRole('button').click();
  await expect(toast).toBeHidden();

  await page.clock.runFor(500);
  await dialogButton(page, 'Toast over it').click();
  await expect(toast).toBeVisible();
  await page.clock.runFor(5000);
  await expect(toast).toBeHidden();

  await page.clock.runFor(500);
  await dialogButton(page, 'Toast over it').click();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(toast).toBeVisible();
  await page.clock.runFor(5000);
  await expect(toast).toBeHidden();
});

for (const [reducedMotion, afterimages] of [
  ['no-preference', 1],
  ['reduce', 0],
] as const) {
  test(`with the motion setting "${reducedMotion}" a sheet leaves ${afterimages} fading picture`, async ({ page }) => {
    await page.emulateMedia({ reducedMotion });
    await openGallery(page);
    await opener(page, 'Action sheet').click();
    // Count in the page, because the picture is there only for a moment.
    const left = await dialogButton(page, 'Cancel').evaluate(async (button: HTMLElement) => {
      button.click();
      await Promise.resolve();
      return ['[role="dialog"]', '[data-afterimage]'].map(selector => document.querySelectorAll(selector).length);
    });
    expect(left).toEqual([0, afterimages]);
    await expect(page.locator('[data-afterimage]')).toHaveCount(0);
    await expect(opener(page, 'Action sheet')).toBeFocused();
  });
}
