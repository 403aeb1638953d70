import type { Page } from '@playwright/test';

import { expect, loseNext, signIn, signInByHand, signInFromWelcome, signOut, test } from '../support';
import { bell, goBack, hostileHtml, INBOX, openInbox, row, updatesTab } from '../support/help';
import { scan } from '../support/scan';

async function deleteOpenMessage(page: Page) {
  await row(page, 'Delete').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click();
}

test('messages are read and followed, and the dot goes also when the mark is slow', async ({ page, preview }) => {
  await preview.answer('links.open', undefined);
  await preview.answer('clipboard.copy', true);
  await signInByHand(page, 'aina');
  await expect(bell(page)).toHaveAccessibleName('Notifications, Unread');
  await bell(page).click();
  await expect(row(page, 'RM8 off for you')).toContainText('Pick it from your vouchers when you buy a power pass.');
  await scan(page, 'inbox');
  // A browser scrolls like this to a row that gets the focus while its tab is still sliding in.
  await row(page, 'RM8 off for you').evaluate(message => {
    for (let box = message.parentElement; box; box = box.parentElement) box.scrollLeft += 120;
  });
  await expect(row(page, 'RM8 off for you')).toBeInViewport({ ratio: 0.99 });

  await row(page, 'Unread, RM8 off for you').click();
  await expect(page.getByTestId('message-picture').locator('img')).toHaveAttribute('src', /voucher\.png/);
  await expect(page.getByText('buy a power pass', { exact: true })).toHaveCSS('font-family', /bold/);
  await scan(page, 'message');
  await row(page, 'Copy HORSE2026').click();
  await expect(page.getByText('Copied to clipboard')).toBeVisible();
  expect(await preview.calls('clipboard.copy')).toEqual([['HORSE2026']]);
  await page.getByRole('button', { name: 'Buy a power pass', exact: true }).click();
  await expect.poll(preview.route).toBe('powerPass');
  await preview.navigate('notifications');

  // Hold this request back, so that the page's own fetch still finds the message unread.
  const pageFetch = page.waitForResponse('**/messages');
  await page.route('**/m2/read', route => pageFetch.then(() => route.continue()));
  await row(page, 'Unread, Your data is running low').click();
  await page.getByRole('link', { name: /pages\/news/ }).click();
  await expect.poll(() => preview.calls('links.open')).toEqual([[expect.stringMatching(/\/pages\/news$/)]]);
  await goBack(page);
  await expect(updatesTab(page)).toHaveAccessibleName('Updates');
  await goBack(page);
  await expect(bell(page)).toHaveAccessibleName('Notifications');
});

test('a delete that fails says so, and one that works takes the message off the list', async ({ page, control }) => {
  await control.answer({ method: 'DELETE', path: INBOX, status: 500 });
  await signIn(page, 'aina', '/ios');
  await openInbox(page);

  await row(page, 'RM8 off for you').click();
  await deleteOpenMessage(page);
  await expect(page.getByRole('alert')).toContainText('We are experiencing some issues');

  await row(page, 'RM8 off for you').click();
  await deleteOpenMessage(page);
  await expect(row(page, 'Your data is running low')).toBeVisible();
  await expect(row(page, 'RM8 off for you')).toHaveCount(0);
  await expect(page.getByRole('alert')).toBeHidden();

  // The platform deletes the message, and only its answer is lost.
  await loseNext(page, { method: 'DELETE', path: INBOX, delivered: true });
  await row(page, 'Your data is running low').click();
  await deleteOpenMessage(page);
  await expect(row(page, 'Your data is running low')).toHaveCount(0);
  await expect(page.getByRole('alert')).toBeHidden();
});

test('the next customer sees none of the messages, and a failed read is not shown as an empty inbox', async ({
  page,
}) => {
  await signIn(page, 'aina');
  await expect(bell(page)).toHaveAccessibleName(/Unread/);
  await signOut(page);

  await page.route('**/messages', route => route.fulfill({ status: 500 }));
  await signInFromWelcome(page, 'ben');
  await expect(bell(page)).toHaveAccessibleName('Notifications');
  await openInbox(page);
  await expect(page.getByRole('alert')).toHaveText(/couldn't load your notifications/);

  await page.unroute('**/messages');
  await row(page, 'Try again').click();
  await expect(page.getByText(/^Nothing here yet/).last()).toBeInViewport();
});

test("a message with an id of its own keeps its dot and can't be deleted", async ({ page, control }) => {
  await signIn(page, 'fara', '/#connected/notifications');
  await updatesTab(page).click();
  await row(page, 'Planned maintenance').click();
  await expect(page.getByRole('heading', { name: 'Planned maintenance' })).toBeVisible();
  await expect(row(page, /Delete|No link/)).toHaveCount(0);
  await goBack(page);
  await expect(row(page, 'Unread, Planned maintenance')).toBeVisible();
  expect(await control.requests('/read')).toEqual([]);
});

test('nothing of a hostile message runs', async ({ page, control, preview }) => {
  const message = { identifier: 'x', title: '<i>Prize</i>', image: 'data:image/png,x', data: { Body: hostileHtml } };
  await control.answer({ path: INBOX, body: [message, null], times: 0 });
  await preview.answer('links.canOpen', true);
  await preview.answer('links.open', undefined);
  await signIn(page, 'aina', '/#connected/notifications');
  await updatesTab(page).click();
  await row(page, '<i>Prize</i>, Harmless words Tap here or here instead').click();

  await page.getByRole('link', { name: 'Tap here' }).click();
  await page.getByRole('link', { name: 'here instead' }).click();
  await expect.poll(() => preview.calls('links.open')).toEqual([['https://example.com/safe']]);
  await expect(page.locator('iframe, img[src^="data:image/gif"], img[src="x"], [onerror]')).toHaveCount(0);
  await expect(page.getByTestId('message-picture')).toHaveCount(0);
  await expect(page).not.toHaveTitle('ran');
});
