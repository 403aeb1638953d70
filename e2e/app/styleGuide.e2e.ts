/*
 * Walks through the gallery of components and checks them for accessibility, keyboard and mouse
 * use, size and loading. The scans run once in each colour mode; the other tests open the gallery
 * once, in its initial mode. Several tests collect the offending elements inside the page and
 * compare that list with an empty one, so a failure names the culprits.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '../support';
import { gallerySection, openGallery } from '../support/gallery';
import { scan } from '../support/scan';

/**
 * `join` without an argument puts commas between the parts. The result is a selector list that
 * fits into `:is(...)`.
 */
const controlRoles = ['button', 'link', 'checkbox', 'radio', 'switch', 'slider'].map(role => `[role="${role}"]`).join();

const choose = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).click();

for (const mode of ['light', 'dark']) {
  test.describe(mode, () => {
    test.beforeEach(async ({ page }) => {
      test.slow();
      // Set before the gallery opens, so that its parts are drawn without motion and the scan
      // doesn't meet a half-faded colour.
      await page.emulateMedia({ reducedMotion: 'reduce' });
      await openGallery(page);
      await choose(page, mode);
    });

    test('an accessibility scan of the gallery finds nothing', async ({ page }) => {
      test.slow();
      // The scan can't check the contrast of anything that is scrolled out of sight.
      await page.setViewportSize({ width: 390, height: 10_000 });
      for (const name of ['Components', 'Glyphs', 'Pictures', 'Flags']) {
        await choose(page, name);
        await scan(page, name);
      }
    });

    test('an accessibility scan of the dialogs finds nothing', async ({ page }) => {
      test.slow();
      for (const name of [
        'Confirmation Modal',
        'Scrolling modal',
        'Full screen',
        'Help',
        'Announcements',
        'Web address',
        'Bottom sheet',
        'Action sheet',
      ]) {
        await gallerySection(page, 'Dialogs').getByRole('button', { name, exact: true }).click();
        // The scan is limited to the dialog. Escape then closes it, or it would cover the button
        // of the next one.
        await scan(page, name, '[role="dialog"]');
        await page.keyboard.press('Escape');
      }
    });
  });
}

test('Tab reaches every control of the gallery, and each shows that it has the focus', async ({ page }) => {
  await openGallery(page);
  // Disabled controls and those in a hidden branch are left out, since Tab isn't meant to stop
  // there.
  const controls = page
    .getByTestId('gallery')
    .locator(`:is(${controlRoles}, input):not([aria-disabled="true"], :disabled, [aria-hidden="true"] *)`);
  const count = await controls.count();
  // If the selector matched nothing, the list of missed controls would be empty and the test would
  // pass without checking anything.
  expect(count).toBeGreaterThan(50);

  await controls.evaluateAll(elements =>
    elements.forEach(element =>
      element.addEventListener('keyup', () => {
        // The box around a text field draws its focus ring.
        if (element.matches('input') || getComputedStyle(element).outlineStyle !== 'none') element.dataset.reached = '';
      }),
    ),
  );
  await page.getByRole('radio', { name: 'prod' }).focus();
  // Five presses more than there are controls leave room for stops outside the list. With 60
  // controls, Tab is pressed 65 times.
  for (let stop = 0; stop < count + 5; stop++) await page.keyboard.press('Tab');

  // The mark is an empty string, which counts as false, so it is compared with `undefined`. The
  // first 160 characters of the markup tell which control was missed.
  const missed = await controls.evaluateAll(elements =>
    elements.filter(element => element.dataset.reached === undefined).map(element => element.outerHTML.slice(0, 160)),
  );
  expect(missed).toEqual([]);
});

test('every control is a touch target of 44 by 44 points', async ({ page }) => {
  await openGallery(page);
  // Links inside running text are as high as their line.
  const controls = page.getByTestId('gallery').locator(`:is(${controlRoles}):not(span)`);
  const tooSmall = await controls.evaluateAll(elements =>
    elements
      .filter(element => {
        const { width, height } = element.getBoundingClientRect();
        // The shorter side decides. Rounding forgives fractions: 43.6 counts as 44 and passes,
        // while 43.4 becomes 43 and is listed.
        return Math.round(Math.min(width, height)) < 44;
      })
      .map(element => element.ariaLabel ?? element.textContent),
  );
  expect(tooSmall).toEqual([]);
});

test('a required field that is left empty shows its error and announces it', async ({ page }) => {
  await openGallery(page);
  const field = page.getByRole('textbox', { name: 'Name (required)' });
  const error = page.getByRole('alert').filter({ hasText: 'Please enter your name' });
  await field.focus();
  // Focus alone must not raise the error; it appears when the field is left empty, and goes once
  // it is filled.
  await expect(error).toBeHidden();
  await page.keyboard.press('Tab');
  await expect(error).toBeVisible();
  await expect(field).toHaveAttribute('aria-invalid', 'true');
  await expect(field).toHaveAccessibleDescription('Please enter your name');
  await field.fill('Aina');
  await expect(error).toBeHidden();
});

test('Space, Enter and the arrow keys work the controls', async ({ page }) => {
  await openGallery(page);
  const checkbox = page.getByRole('checkbox', { name: 'Use as billing address' });
  await checkbox.press('Space');
  await expect(checkbox).not.toBeChecked();

  const toggle = page.getByRole('switch').first();
  // The state is read first, so the check holds whether the switch starts on or off.
  const wasOn = await toggle.isChecked();
  await toggle.press('Space');
  await expect(toggle).toBeChecked({ checked: !wasOn });

  const slider = page.getByRole('slider', { name: 'Validity' });
  await slider.press('ArrowRight');
  await expect(slider).toHaveAttribute('aria-valuetext', '180 days');

  await page.getByRole('button', { name: 'Your plan Less' }).press('Enter');
  await expect(page.getByText('20 GB, renewed every 30 days')).toBeHidden();

  await page.getByRole('radio', { name: 'Flags' }).press('Space');
  await expect(gallerySection(page, 'Flags')).toBeVisible();
});

test('the arrow keys walk round a group of radio rows, past the disabled one', async ({ page }) => {
  await openGallery(page);
  const radio = (name: string) => gallerySection(page, 'Rows').getByRole('radio', { name });
  await radio('Standard').focus();
  // The keys go round at both ends: Right leads from Express back to Standard, and Up from
  // Standard to Express again.
  for (const [key, name] of [
    ['ArrowDown', 'Express'],
    ['ArrowRight', 'Standard'],
    ['ArrowUp', 'Express'],
  ] as const) {
    await page.keyboard.press(key);
    await expect(radio(name)).toBeFocused();
  }
  // The arrow keys move only the focus. The choice stays at Standard until Space picks Express.
  await expect(radio('Standard')).toBeChecked();
  await page.keyboard.press('Space');
  await expect(radio('Express')).toBeChecked();

  // These rows have no named group.
  await radio('Card').press('ArrowLeft');
  await expect(radio('Credit wallet')).toBeFocused();
});

test('a list refreshes by a long enough pull with the mouse, and by the keyboard', async ({ page }) => {
  await openGallery(page);
  const list = page.getByText(/^Pull down/);
  const button = gallerySection(page, 'Layout').getByRole('button', { name: 'Refresh' });
  async function pull(distance: number) {
    await list.hover();
    // Hovering may scroll the list, so its box is read afterwards. The press happens at the middle
    // of the list, but `distance` counts from its top edge, so the mouse moves down by half the
    // list's height less than `distance`.
    const { x = 0, y = 0 } = (await list.boundingBox()) ?? {};
    await page.mouse.down();
    await page.mouse.move(x + 80, y + distance, { steps: 5 });
    await page.mouse.up();
  }

  await pull(40);
  await expect(list).toContainText('Refreshes: 0');
  await pull(120);
  await expect(list).toContainText('Refreshes: 1');
  // The first refresh has to be over before the button is tried.
  await expect(button).toHaveAttribute('aria-busy', 'false');
  await button.press('Enter');
  await expect(list).toContainText('Refreshes: 2');
});

test('every picture and every flag loads', async ({ page }) => {
  await openGallery(page, 'Glyphs');
  for (const name of ['Pictures', 'Flags']) {
    await choose(page, name);
    // React Native draws no `img` for a picture that fails to load.
    const names = gallerySection(page, name).locator('[dir="auto"]:not([role="heading"])');
    // The entry at index 100 shows that the section has been drawn. Only then does `count` below,
    // which doesn't wait, give a figure to rely on.
    await expect(names.nth(100)).toBeAttached();
    const loaded = gallerySection(page, name).locator('img');
    await expect(loaded).toHaveCount(await names.count());
    // An image without a natural width hasn't loaded, or has failed. Polling gives slow ones time,
    // and the sources still listed at the end name the failures.
    await expect
      .poll(() =>
        loaded.evaluateAll((all: HTMLImageElement[]) => all.filter(img => !img.naturalWidth).map(img => img.src)),
      )
      .toEqual([]);
  }
});
