/*
 * Drives the settings pages in a browser: the notification switch, the privacy notice, the
 * language list and the deletion of an account. The tests get there through openFromProfile, or
 * sign in and then jump with preview.navigate. What the customer sees is checked on the page, what
 * the app asked of the device through preview.calls, and what the platform stored or is made to
 * answer through control. Permissions and failing answers have to be arranged before the step that
 * meets them.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '../support';
import { openFromProfile } from '../support/profile';
import { signIn, tab } from '../support/session';

/**
 * The name becomes an anchored pattern that ignores case, so "Back" finds "BACK" but not "Back to
 * the app". It is read as a regular expression, so plain words are what belongs here.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}$`, 'i') });

test.describe('the switch for notifications', () => {
  const notifications = (page: Page) => page.getByRole('switch', { name: /^Push notification/i });

  test("leads to Android's settings, and shows what was chosen there", async ({ page }) => {
    await preparePermission(page, 'blocked');
    await openFromProfile(page, 'ben', 'settings');
    await notifications(page).click();
    await page.getByRole('switch', { name: 'Allow notifications' }).click();
    // The choice made in Android's settings reaches the app's switch only on the way back, so the
    // switch is still off here.
    await expect(notifications(page)).not.toBeChecked();
    await button(page, 'Back to the app').click();
    await expect(notifications(page)).toBeChecked();
  });

  // In both cases the app asks once. After "denied" the question is enough and the switch goes on.
  // After "blocked" the app opens the settings too, and since nothing is allowed there, the switch
  // stays off.
  for (const { permission, opensSettings } of [
    { permission: 'denied', opensSettings: false },
    { permission: 'blocked', opensSettings: true },
  ]) {
    test(`asks iOS first when the permission is ${permission}`, async ({ page, preview }) => {
      await preparePermission(page, permission);
      await signIn(page, 'ben', '/ios');
      await preview.navigate('settings');
      await notifications(page).click();

      if (opensSettings) await button(page, 'Back to the app').click();
      await expect(notifications(page)).toBeChecked({ checked: !opensSettings });
      // The outer list holds the calls, the next one the arguments of a call. One call with a
      // single argument, the list of three kinds, therefore gives three levels of brackets.
      expect(await preview.calls('notificationPermission.request')).toEqual([[['alert', 'badge', 'sound']]]);
      expect(await preview.calls('notificationPermission.openSettings')).toHaveLength(opensSettings ? 1 : 0);
    });
  }

  test('closes its own page', async ({ page, preview }) => {
    await signIn(page, 'ben');
    await preview.navigate('pushNotification');
    await notifications(page).click();
    await button(page, 'Back to the app').click();
    await expect(notifications(page)).toBeHidden();
  });

  function preparePermission(page: Page, status: string) {
    // An init script runs at each page load before the app's own scripts, so this has to be called
    // before the sign-in opens the app. A later reload writes the same value again.
    return page.addInitScript(value => localStorage.setItem('PREVIEW_NOTIFICATION_PERMISSION', value), status);
  }
});

test('the privacy notice opens outside the app', async ({ page }) => {
  await openFromProfile(page, 'ben', 'settings');
  // The wait starts before the click and is awaited after it; otherwise a page that opens quickly
  // could be missed.
  const opened = page.context().waitForEvent('page');
  await page.getByRole('button', { name: /^Privacy/ }).click();
  await expect(await opened).toHaveURL(/privacy-notice$/);
});

test.describe('the language list', () => {
  const malay = (page: Page) => page.getByRole('radio', { name: 'Bahasa Malaysia' });

  test('brings the app back in Malay, and the platform knows it', async ({ page, control }) => {
    await openFromProfile(page, 'aina', 'settings', 'language');
    await expect(page.getByRole('radio', { name: 'English' })).toBeChecked();
    // English is already in use, so confirming it raises no question about a restart: the next
    // button pressed is "Change Language", not "OK" or "Cancel".
    await button(page, 'Confirm').click();
    await button(page, 'Change Language').click();

    await malay(page).click();
    await button(page, 'Confirm').click();
    // Cancel takes back only the restart. Malay stays picked in the list, so Confirm can be
    // pressed again without another choice.
    await button(page, 'Cancel').click();
    await expect(malay(page)).toBeChecked();

    const restart = page.waitForEvent('load');
    await button(page, 'Confirm').click();
    await button(page, 'OK').click();
    await restart;
    await expect(tab(page, 'account')).toHaveText('Akaun', { timeout: 10_000 });
    expect((await control.customer('aina@example.com')).login.customerPreference).toMatchObject({ language: 'ms' });
  });

  test('shows a toast and stays when the platform fails', async ({ page, control, preview }) => {
    await openFromProfile(page, 'aina', 'settings', 'language');
    // Several answers fail, not just one, so that a repeated request would not turn this into a
    // success.
    await control.answer({ path: 'customerPreference', status: 500, times: 5 });
    await malay(page).click();
    await button(page, 'Confirm').click();
    await button(page, 'OK').click();

    await expect(page.getByRole('alert')).toBeVisible();
    // "Sahkan" is Confirm in Malay: the page has changed its language although saving failed, and
    // the list is still open. The empty list of cover calls shows that no restart was begun.
    await expect(button(page, 'Sahkan')).toBeVisible();
    expect(await preview.calls('launchScreen.cover')).toEqual([]);
  });
});

test.describe('deleting the account', () => {
  for (const { customer, lines } of [
    { customer: 'aina', lines: ['Mine', 'Tablet'] },
    { customer: 'jia', lines: [] },
  ]) {
    test(`is refused to ${customer}, who has a live line`, async ({ page }) => {
      await openFromProfile(page, customer, 'settings', 'deletion');
      await expect(page.getByRole('heading', { name: 'You Still Have an Active Line' })).toBeVisible();
      // An alias may stand more than once on the page, and an assertion on several matches would
      // throw, hence last(). For jia the list is empty and the heading alone is checked.
      for (const alias of lines) await expect(page.getByText(alias, { exact: true }).last()).toBeVisible();
      await expect(button(page, 'Proceed')).toBeHidden();

      await button(page, 'Get Help').click();
      await expect(page.getByRole('dialog')).toBeVisible();
    });
  }

  test("is refused while the lines can't be read", async ({ page }) => {
    const lines = '**/private/v1/resource*';
    // The route must be in place before the page asks for the lines. A failed answer must not
    // count as "no lines", which would offer Proceed.
    await page.route(lines, route => route.fulfill({ status: 500 }));
    await openFromProfile(page, 'aina', 'settings', 'deletion');
    await expect(button(page, 'Try again')).toBeVisible();
    await expect(button(page, 'Proceed')).toBeHidden();

    await page.unroute(lines);
    await button(page, 'Try again').click();
    await expect(page.getByRole('heading', { name: 'You Still Have an Active Line' })).toBeVisible();
  });

  test('is allowed to Ben only with his exact address', async ({ page }) => {
    await openFromProfile(page, 'ben', 'settings', 'deletion');
    await button(page, 'Proceed').click();
    const dialog = page.getByRole('dialog', { name: 'Confirm Deletion' });
    const field = dialog.getByPlaceholder('name@example.com');
    await expect(field).toBeVisible();
    await expect(dialog).not.toContainText(/valid email|Incorrect/);

    // The first entry is no address at all. The second is a valid one that differs from Ben's only
    // in its capital letter, so the comparison respects case. Enter must not submit either of
    // them.
    for (const [typed, message] of [
      ['ben', 'Please enter a valid email'],
      ['Ben@example.com', 'Incorrect email. Please try again.'],
    ] as const) {
      await field.fill(typed);
      await field.press('Enter');
      await expect(dialog).toContainText(message);
      await expect(button(page, 'Delete')).toBeDisabled();
    }

    await field.fill('ben@example.com');
    await expect(button(page, 'Delete')).toBeEnabled();
    await field.press('Enter');
    await expect(dialog).toBeHidden();
    // Once the deletion is confirmed, Proceed is gone. Back returns to the page that offers it,
    // and the dialog must not open again there.
    await expect(button(page, 'Proceed')).toBeHidden();
    await button(page, 'Back').click();
    await expect(button(page, 'Proceed')).toBeVisible();
    await expect(dialog).toBeHidden();
  });
});
