import type { Page } from '@playwright/test';

import { expect, signIn, test } from '../support';
import { allowance, rankFirst } from '../support/dashboard';
import { scan } from '../support/scan';
import { confirmDialog, offer, openTopUps, pickCountry, priceBar, topUpOrders } from '../support/topUps';
import { voucherRow } from '../support/vouchers';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const dialog = (page: Page) => page.getByRole('dialog');

test('a second data pass is refused, and the voice pass fills the empty slot', async ({ page, control }) => {
  await signIn(page, 'aina');
  await button(page, 'Buy Power Pass').click();
  await expect(page.getByRole('radio')).toHaveText([
    /12 hoursRM9$/,
    /3 hoursRM6$/,
    /2 hoursRM5$/,
    /1 hourRM3$/,
    /24 hoursFREE$/,
    /^60 mins1 hourRM2$/,
  ]);
  await expect(button(page, 'Buy')).toBeDisabled();
  await expect(voucherRow(page)).toBeDisabled();

  await offer(page, /12 hours/).click();
  await scan(page, 'the power passes');
  await button(page, 'Buy').click();
  await expect(dialog(page)).toContainText('Oops!You cannot have more than one active Power Pass of the same type');
  await button(page, 'Cancel').click();

  await offer(page, /^60 mins/).click();
  await button(page, 'Buy').click();
  await confirmDialog(page);
  await expect(page.getByText('Your Power Pass is activated!')).toBeVisible();
  await expect(page.getByRole('listitem').filter({ hasText: /Power Pass.*60 \/ 60 mins/ })).toBeVisible();
  await expect(button(page, 'Buy Power Pass')).toBeHidden();
  expect(await topUpOrders(control)).toEqual([['COMPLETED', 'TZVOICESP1H60']]);
});

test('the voice pass needs calls in the plan, and no pass is sold to a suspended line', async ({
  page,
  control,
  preview,
}) => {
  await signIn(page, 'fara');
  await button(page, 'Not now').click();
  await preview.navigate('powerPass');
  await offer(page, /^60 mins/).click();
  await button(page, 'Buy').click();
  await expect(dialog(page)).toContainText('either Base Voice or Booster Voice');
  await dialog(page).getByRole('button', { name: 'Home' }).click();
  await expect(allowance(page, 'Data')).toBeVisible();

  await rankFirst(control, 'imran', '0123456763');
  await openTopUps(page, 'imran', 'powerPass');
  await offer(page, /FREE/).click();
  await expect(button(page, 'Buy')).toBeDisabled();
  expect(await control.orders()).toEqual([]);
});

test('a line that is off buys nothing, and a line without a plan is told so', async ({ page, control, preview }) => {
  await rankFirst(control, 'chen', '0123456712');
  await openTopUps(page, 'chen', 'selectRoamingCountry');
  await pickCountry(page, 'France');
  await offer(page, /^1-Day/).click();
  await expect(button(page, 'Buy Pass')).toBeDisabled();
  await expect(page.getByText('This line is off or suspended.')).toBeVisible();

  await preview.navigate('topUp');
  await expect(page.getByText('This line has no plan yet')).toBeVisible();
  expect(await control.orders()).toEqual([]);
});

test('without a line nothing is sold', async ({ page, preview }) => {
  await openTopUps(page, 'ben', 'selectRoamingCountry');
  await pickCountry(page, 'Singapore');
  await offer(page, /^1-Day/).click();
  await expect(page.getByText('You have no line yet.')).toBeVisible();
  await expect(button(page, 'Buy Pass')).toBeDisabled();

  await preview.navigate('addonsBooster');
  await expect(page.getByText('You have no lines yet.')).toBeVisible();
});

test('a day pass is found by its country, and then waits on the dashboard', async ({ page, control, preview }) => {
  await signIn(page, 'imran');
  await button(page, 'Going Abroad?').click();
  await expect(page.getByRole('radiogroup')).toContainText(/^SingaporeThailandIndonesiaJapanChina.*KoreaAlbania/);
  await scan(page, 'the picker');
  await page.getByRole('searchbox').fill('Venezuela');
  await expect(page.getByText("We couldn't find that country.")).toBeVisible();

  await pickCountry(page, 'Thailand', ' THAI');
  await expect(page.getByRole('radio')).toHaveText(['1-Day Pass - 1 GB Zone ARM 10', '7-Day Pass - 5 GB Zone ARM 35']);
  await scan(page, 'the day passes');
  await button(page, 'Back').click();

  await pickCountry(page, 'France');
  await expect(button(page, 'Buy Pass')).toBeDisabled();
  await offer(page, /^1-Day/).click();
  await button(page, 'Buy Pass').click();
  await expect(dialog(page)).toContainText('You have selected 1 GB Zone D, valid for 1 day.');
  await confirmDialog(page);
  await expect(page.getByText('Your roaming pass is ready')).toBeVisible();
  await expect(allowance(page, 'Roaming Zone D')).toContainText('Not started');
  expect(await topUpOrders(control)).toEqual([['COMPLETED', 'OMBREL_ROAMING_ZONED_1']]);

  await preview.navigate('selectRoamingCountry');
  await pickCountry(page, 'France');
  await expect(button(page, 'Buy Again')).toBeDisabled();
  await button(page, 'Back').click();
  await pickCountry(page, 'Japan');
  await expect(button(page, 'Buy Pass')).toBeVisible();
});

test('a customer who has a pass of the zone is warned, and finds the link to the FAQs', async ({ page, preview }) => {
  await openTopUps(page, 'aina', 'selectRoamingCountry');
  await pickCountry(page, 'Thailand');
  await offer(page, /^7-Day/).click();
  await button(page, 'Buy Again').click();
  await expect(dialog(page)).toContainText(
    /already have a pass for Thailand\.[^]* selected 5 GB Zone A, valid for 7 days\.\s+You pay RM.35 with your card/,
  );
  await page.getByRole('link', { name: 'roaming FAQs' }).click();
  await expect.poll(preview.route).toBe('inAppWebView');
  await expect(dialog(page)).toBeHidden();
});

test('a link to the roaming offer without a country shows none', async ({ page }) => {
  await openTopUps(page, 'aina', 'roamingOffer');
  await expect(page.getByText('Not Available Here Yet')).toBeVisible();
});

test('calls and texts to a zone abroad are named and bought together', async ({ page, control }) => {
  await openTopUps(page, 'aina', 'international');
  await offer(page, /^IDD/).click();
  // The next letter goes behind an iPhone's curved quote.
  await page.getByRole('searchbox').fill('de');
  await page.getByRole('searchbox').press('End');
  await page.getByRole('searchbox').press('ArrowLeft');
  await page.keyboard.type('’i');
  await expect(page.getByRole('searchbox')).toHaveValue('d’ie');
  await page.getByRole('searchbox').fill('vene');
  await expect(offer(page, 'Venezuela')).toBeVisible();
  await pickCountry(page, 'Singapore');
  await offer(page, /^60 mins/).click();
  await offer(page, /^50 SMS/).click();
  await expect(priceBar(page)).toContainText(/RM\s?15(?!\d)/);
  await scan(page, 'the calls abroad');

  await button(page, 'Next').click();
  await expect(dialog(page)).toContainText(
    /selected IDD Zone A: 60 mins Voice and 50 SMS\.\s+You pay RM.15 with your credits\./,
  );
  await confirmDialog(page);
  await expect(page.getByText('Your IDD pass is active')).toBeVisible();
  expect(await topUpOrders(control)).toEqual([['COMPLETED', 'TZIDDSMS_50A', 'TZIDDVOICE_60A']]);
});
