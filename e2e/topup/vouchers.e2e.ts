/*
 * Checks in a browser how vouchers and their terms appear, both in the account and during a
 * purchase. Each test signs a customer in through the shared helpers, opens the list or a
 * voucher's terms, and then looks at the texts and roles on the page. Where a test needs other
 * data or a failing answer, it arranges that through `control` before it opens the list that
 * depends on it.
 */
import type { Page } from '@playwright/test';

import { expect, signIn, tab, test, type Control } from '../support';
import { scan } from '../support/scan';
import { offer, openTopUps, pickCountry } from '../support/topUps';
import { openVouchers, termsLink, voucherCard, voucherRow } from '../support/vouchers';

const cards = (page: Page) => page.getByRole('article');

/** The part of the terms with this heading. */
const terms = (page: Page, heading: string) => page.getByRole('heading', { name: heading }).locator('..');

/**
 * Replaces the `characteristics` of each of Aina's vouchers and keeps their other fields. Call it
 * before the list is opened, so that the page reads the changed vouchers.
 */
async function letRunForThreeCycles(control: Control) {
  const { voucher } = await control.customer('aina@example.com');
  const characteristics = { MAX_OCCURRENCE_NUMBER: '3' };
  await control.changeCustomer('aina@example.com', { voucher: voucher.map(one => ({ ...one, characteristics })) });
}

test('the account lists the vouchers that can be used, each with its terms', async ({ page }) => {
  await signIn(page, 'aina');
  await tab(page, 'account').click();
  await page.getByRole('button', { name: 'Vouchers' }).click();
  // An array makes Playwright check number and order too: there must be exactly six cards, in this
  // sequence. The second pattern is anchored at both ends, so it covers the card's whole text.
  await expect(cards(page)).toHaveText([
    /RM5 off/,
    /^OFFRM8RM8 offValid until \d+\s\w{3}\s\d{4}\.T&C apply$/,
    /RM10 off a plan/,
    /RM100 off/,
    /RM5 off my line/,
    /RM10 off, too late/,
  ]);
  // A count of zero also holds on a page that is still loading, so these checks come after the
  // cards have been found.
  await expect(page.getByRole('radio')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'OK', exact: true })).toBeHidden();
  await scan(page, 'the vouchers');

  await termsLink(page, 'MINE5').click();
  await expect(terms(page, 'Eligibility')).toContainText('once per line');
  await scan(page, 'the terms');

  await page.getByRole('button', { name: 'Back' }).click();
  await termsLink(page, 'HORSE2026').click();
  await expect(terms(page, 'Applies To')).toContainText('Chinese New Year 2026');
  await expect(terms(page, 'Reward')).toContainText(/Year of the Horse with RM8 off .* one \(1\)/);
  // Finds texts whose translation or inserted value is absent, such as an unfilled `{{`.
  await expect(page.getByText(/missing|NO TRANSLATION|undefined|\{\{/)).toHaveCount(0);
});

test('a purchase lists the vouchers that suit its own price', async ({ page }) => {
  await openTopUps(page, 'aina', 'selectIDDCountry');
  await pickCountry(page, 'Laos');
  // RM10, then RM30 in all.
  for (const [choice, count] of [
    [/^50 SMS/, 0],
    [/^60 mins/, 1],
  ] as const) {
    // The first offer stays chosen when the second is added. HORSE2026 is therefore listed at RM10
    // and at RM30, but WELCOME5 only at RM30. Waiting for HORSE2026 first makes sure that the list
    // has loaded before a count of 0 is accepted.
    await offer(page, choice).click();
    await voucherRow(page).click();
    await expect(voucherCard(page, 'HORSE2026')).toBeVisible();
    await expect(voucherCard(page, 'WELCOME5')).toHaveCount(count);
    await page.getByRole('button', { name: 'Back', exact: true }).click();
  }
});

test('a voucher that runs for three cycles says so in words', async ({ page, control }) => {
  await letRunForThreeCycles(control);
  await openVouchers(page, 'aina');
  await termsLink(page, 'HORSE2026').click();
  await expect(terms(page, 'Reward')).toContainText(/Year of the Horse with RM8 off .* three \(3\)/);
  await expect(terms(page, 'More Terms')).toContainText('two (2)');
});

test('a list that could not be read is not shown as empty, and another try brings it', async ({ page, control }) => {
  await openVouchers(page, 'imran');
  await expect(page.getByText('You have no vouchers right now.')).toBeVisible();

  await control.answer({ path: '/voucher', status: 500 });
  await openVouchers(page, 'aina');
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(cards(page)).toHaveCount(6);
});

test('a link can neither start a choice nor bring a voucher', async ({ page, preview }) => {
  await signIn(page, 'aina', '/#connected/vouchers?enableSelectVoucher=true&onSubmit=x&onDelete=x');
  await expect(voucherCard(page, 'HORSE2026')).toBeVisible();
  await expect(page.getByRole('radio')).toHaveCount(0);

  await signIn(page, 'aina', '/#connected/voucherTerms?item=x');
  // Waits until the link has really opened the terms. Without this, the home tab could be found
  // before the link had any effect.
  await expect.poll(() => preview.calls('analytics.logEvent').then(String)).toContain('scene_view_voucherTerms');
  await expect(tab(page, 'home')).toBeVisible();
});
