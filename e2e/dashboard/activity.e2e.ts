import type { Page } from '@playwright/test';

import { expect, holdBack, test } from '../support';
import { activityEntries, setActivity } from '../support/activity';
import { stopTheClock } from '../support/clock';
import { pull } from '../support/lines';
import { openFromProfile } from '../support/profile';

const rows = (page: Page) => page.getByRole('article');

/** Returns the dates of the rows, as texts that can be sorted. */
async function timesOf(page: Page) {
  const texts = await rows(page).allInnerTexts();
  return texts.map(text => text.replace(/^[^]*(\d\d)\/(\d\d)\/(\d\d) (\d\d:\d\d)$/, '$3$2$1 $4'));
}

test.describe('in a window so low that ten rows end far below it', () => {
  test.use({ viewport: { width: 390, height: 480 } });

  test('the entries come in pages of ten, newest first, and a refresh returns to the first ten', async ({ page }) => {
    await openFromProfile(page, 'aina', 'activity');
    await expect(rows(page)).toHaveCount(10);

    await rows(page).last().scrollIntoViewIfNeeded();
    await expect(rows(page)).toHaveCount(20);
    const times = await timesOf(page);
    expect(times[0]).toMatch(/^\d{6} \d\d:\d\d$/);
    expect(times).toEqual([...times].sort().reverse());

    await rows(page).first().scrollIntoViewIfNeeded();
    await pull(page);
    await expect(rows(page)).toHaveCount(10);
  });

  test('the last page ends the list', async ({ page, control }) => {
    await setActivity(control, 'aina', activityEntries(13).reverse());
    await openFromProfile(page, 'aina', 'activity');
    await page.getByText('Entry 10', { exact: true }).scrollIntoViewIfNeeded();
    await page.getByText('Entry 13', { exact: true }).scrollIntoViewIfNeeded();
    await expect(rows(page)).toHaveCount(13);
    await expect(page.getByRole('progressbar')).toBeHidden();
  });
});

test('a window too tall to scroll is filled page by page', async ({ page, control }) => {
  await page.setViewportSize({ width: 390, height: 1600 });
  await page.clock.install();
  await setActivity(control, 'aina', activityEntries(25));
  await openFromProfile(page, 'aina', 'activity');
  await expect(rows(page)).toHaveCount(25);

  await stopTheClock(page);
  await pull(page);
  await expect(rows(page)).toHaveCount(10);
  await page.clock.resume();
  await expect(rows(page)).toHaveCount(25);
});

test('each row says what happened and how much, and a bad entry hides nothing', async ({ page, control }) => {
  const { paymentRequest } = await control.customer('aina@example.com');
  const inPoints = paymentRequest.find(({ externalReference }) => externalReference?.includes('LOYALTY'));
  const paypal = { type: 'BRAINTREE', characteristics: { type: 'PAYPAL', email: 'aina@example.com' } };
  const entries = activityEntries([
    { type: 'WALLET_CREDIT_OK', parameters: { amountToPay: 1050 } },
    { type: 'CHANGEPLAN_OK', parameters: undefined },
    { type: 'TOPUP_OK', parameters: { amountToPay: 500, transactionId: inPoints?.transactionId } },
    { type: 'TOPUP_OK', parameters: { credit: 'none', primaryResourceValue: {}, networkEntityId: '0123456702' } },
    { type: 'TERMINATION_OK', parameters: { amountToPay: 900 } },
    { type: 'BONUS_WALLET_PORTA_IN_KO' },
    { parameters: { amountToPay: 3000, sandBox: { characteristics: { primaryResourceValue: '0123456701' } } } },
    { type: 'PAYMENT_MEAN_PATCHED', parameters: { paymentMean: paypal } },
  ]);
  await setActivity(control, 'aina', entries);
  await openFromProfile(page, 'aina', 'activity');

  await expect(rows(page)).toHaveText([
    /^Credits topped up\+ RM10\.50\d\d\//,
    /^Plan changed\d\d\//,
    /^Booster purchased- 500 Points\d\d\//,
    /^Reward claimed0123456702\d\d\//,
    /^Line terminated-\d\d\//,
    /^Plan renewed0123456701- RM30\d\d\//,
    /^Payment method updated\*{7}ina@example\.comPAYPAL\d\d\//,
  ]);
});

test('the rows wait for the payments, so that no top-up is called a reward', async ({ page }) => {
  const release = await holdBack(page, '**/paymentRequest*');
  const entriesCame = page.waitForResponse('**/notification/media/TIMELINE*');
  await openFromProfile(page, 'aina', 'activity');
  await (await entriesCame).finished();
  await page.waitForTimeout(300);
  await expect(page.getByRole('progressbar')).toBeVisible();
  await expect(rows(page)).toHaveCount(0);

  release();
  await expect(page.getByText('Booster purchased').first()).toBeVisible();
  await expect(page.getByText('Reward claimed')).toHaveCount(0);
});

test('failed payments bring a toast, and the rows all the same, none of them a reward', async ({ page, control }) => {
  await control.answer({ path: '/paymentRequest', status: 500 });
  await openFromProfile(page, 'aina', 'activity');
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(page.getByText('Booster purchased').first()).toBeVisible();
  await expect(page.getByText('Reward claimed')).toHaveCount(0);
});

test('without the payments, points are still shown as points, and an unknown means of payment gives no amount', async ({
  page,
  control,
}) => {
  const { paymentMeans } = (await control.customer('aina@example.com')).customerConnected;
  const paidWith = (type: string) => ({
    parameters: { amountToPay: 1000, paymentMeanOuid: paymentMeans.find(mean => mean.type === type)?.ouid },
  });
  await setActivity(control, 'aina', activityEntries(['LOYALTY', 'WALLET', 'GONE'].map(paidWith)));
  await control.answer({ path: '/paymentRequest', status: 500 });
  await openFromProfile(page, 'aina', 'activity');
  await expect(rows(page)).toHaveText([/- 1000 Points\d\d\//, /- RM10\d\d\//, /^Plan renewed\d\d\//]);
});

test("entries that couldn't be read aren't shown as an empty list, and a refresh brings them", async ({
  page,
  control,
}) => {
  await control.answer({ path: '/TIMELINE', status: 500 });
  await openFromProfile(page, 'aina', 'activity');
  await expect(page.getByText(/^We couldn't load this/)).toBeVisible();
  await pull(page);
  await expect(rows(page).first()).toBeVisible();
});

test('without entries the page says so', async ({ page, control }) => {
  await setActivity(control, 'ben', []);
  await openFromProfile(page, 'ben', 'activity');
  await expect(page.getByText(/^No activity yet/)).toBeVisible();
});
