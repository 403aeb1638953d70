import { readFileSync } from 'node:fs';

import { inProject } from '../../scripts/lib/project.mjs';
import { credentialsOf, expect, nextButton, signInButton, submitSignIn, tab, test } from '../support';
import { clientToken, imitateGateway } from '../support/cardProvider';
import { readLinks } from '../support/links';
import {
  addressField,
  confirmAddress,
  DEFAULT_ADDRESS,
  deliveryRow,
  orderReplacementButton,
  searchBox,
  skipButton,
  suggestion,
} from '../support/ordering';
import { methodRow, topUpWallet, walletForm, walletOf } from '../support/payments';
import { invitationLink } from '../support/rewards';
import { faultyPages } from '../support/walk';
import { REHEARSALS, withWebBuild } from '../support/webBuild';
import { testWaysToSignIn } from '../support/webSignIn';

const HOST = 'https://platform.example';
const MARK = 'not-for-release';

const phoneOnlySettings =
  readFileSync(inProject('src/config/phoneSettings.native.ts'), 'utf8').match(/EXPO_PUBLIC_\w+/g) ?? [];

const site = withWebBuild('prod', {
  EXPO_PUBLIC_HOST_PROD: HOST,
  EXPO_PUBLIC_HOST_STAGING: `https://${MARK}.example`,
  EXPO_PUBLIC_HOST_DEV: `https://${MARK}.example`,
  EXPO_PUBLIC_FAQ_URLS: `${HOST}/helpdesk`,
  EXPO_PUBLIC_MAPS_URL: HOST,
  EXPO_PUBLIC_MAPS_SCRIPT_URL: `${HOST}/maps/library.js`,
  EXPO_PUBLIC_PLACEHOLDER_MAIL_DOMAIN: 'example.com',
  EXPO_PUBLIC_PLACEHOLDER_PASSWORD: 'Placeholder1',
  EXPO_PUBLIC_INBOX_URL: `${HOST}/inbox`,
  ...Object.fromEntries(phoneOnlySettings.map(name => [name, `${MARK}-${name}`])),
});

test.beforeEach(({ page }) =>
  page.route(`${HOST}/**`, async route => {
    const response = await route.fetch({ url: route.request().url().replace(HOST, site.url) });
    await route.fulfill({ response });
  }),
);

test('holds none of the settings that only phones use, and no host of a test platform', () => {
  expect(phoneOnlySettings).toContain('EXPO_PUBLIC_MOLPAY_PASSWORD');
  expect(phoneOnlySettings).toContain('EXPO_PUBLIC_ZENDESK_API_TOKEN');
  expect(site.foundInFiles([HOST, MARK])).toEqual([HOST]);
});

test('holds no rehearsal of a vendor, and no samples for a camera', () => {
  expect(site.foundInFiles([...REHEARSALS, '/samples/list'])).toEqual([]);
});

testWaysToSignIn(site);

test('every page that a link opens to a visitor has a way on, and no dead control', async ({ page }) => {
  const paths = (await readLinks(page)).open.filter(path => !path.startsWith('connected'));
  test.setTimeout(paths.length * 5000);
  await page.goto(site.url);
  await signInButton(page).waitFor();
  expect(await faultyPages(page, paths)).toEqual([]);
});

test('opens without an error, and offers tests nothing', async ({ page }) => {
  const errors: string[] = [];
  page.on('console', message => message.type() === 'error' && errors.push(message.text()));
  await page.goto(site.url);
  await expect(signInButton(page)).toBeVisible();
  expect(await page.evaluate(() => window.preview)).toBeUndefined();
  expect(errors).toEqual([]);
});

for (const [redirect, place] of [
  ['connected/profile', 'account'],
  ['//elsewhere.example', 'home'],
] as const) {
  test(`a sign-in with redirect_to=${redirect} leads to the ${place} tab`, async ({ page }) => {
    await page.goto(`${site.url}/?redirect_to=${redirect}#login`);
    await submitSignIn(page, credentialsOf('aina'));
    await expect(tab(page, place)).toHaveAttribute('aria-selected', 'true');
    expect(new URL(page.url()).origin).toBe(site.url);
  });
}

test("an iPhone's browser finds no field with letters so small that it would zoom in", async ({ page }) => {
  await page.addInitScript(() => (CSS.supports = name => name === '-webkit-touch-callout'));
  await page.goto(`${site.url}/?redirect_to=connected/creditWalletTopup#login`);
  await expect(page.getByLabel('Email address')).toHaveCSS('font-size', '16px');
  await submitSignIn(page, credentialsOf('aina'));
  await expect(walletForm(page).amount).toHaveCSS('font-size', '36px');
  // Its keypad for whole numbers has no point.
  await expect(walletForm(page).amount).toHaveAttribute('inputmode', 'decimal');
});

test('a result page leads home by its button', async ({ page }) => {
  await page.goto(`${site.url}/?redirect_to=connected/dashboard#login`);
  await submitSignIn(page, credentialsOf('jia'));
  await page.getByRole('button', { name: 'Unsuspend Now' }).click();
  await page.getByRole('button', { name: 'Unsuspend', exact: true }).click();
  await expect(page.getByText('Your line is active again.')).toBeVisible({ timeout: 20_000 });
  await page.getByRole('button', { name: 'Back to Home' }).click();
  await expect(page.getByRole('button', { name: 'View Plan' })).toBeVisible();
});

test("help leads to the help desk's own pages, and neither its API nor the inbox is asked", async ({ page }) => {
  const asked: string[] = [];
  page.on('request', request => asked.push(request.url()));
  await page.context().route(`${HOST}/helpdesk/hc/**`, route => route.fulfill({ body: '' }));
  async function tabOpenedBy(link: string) {
    const popup = page.waitForEvent('popup');
    await page.getByRole('link', { name: link }).click();
    return popup;
  }

  await page.goto(`${site.url}/?redirect_to=connected/helpCenter#login`);
  await submitSignIn(page, credentialsOf('aina'));
  await expect(await tabOpenedBy('Open the Help Centre')).toHaveURL(`${site.url}/helpdesk/hc`);
  await expect(page.getByRole('searchbox')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Live Chat' })).toHaveCount(0);

  await page.getByRole('button', { name: 'Submit a Ticket' }).click();
  await expect(await tabOpenedBy('Submit a Ticket')).toHaveURL(`${HOST}/helpdesk/hc/en-us/requests/new`);
  expect(asked.filter(url => /helpdesk\/api|\/inbox\//.test(url))).toEqual([]);
});

test('a sign-in that the help centre asked for leaves for it', async ({ page }) => {
  await page.goto(`${site.url}/#login`);
  await submitSignIn(page, credentialsOf('aina'));
  await expect(page).toHaveURL(/helpdesk/);
  await expect(signInButton(page)).toBeHidden();
});

test("the chooser offers no bank, and a card form that can't be had ends on the issue page", async ({ page }) => {
  const scripts: string[] = [];
  page.on('response', response => response.url().endsWith('.js') && scripts.push(response.url()));
  await page.route(
    ({ origin }) => origin !== site.url && origin !== HOST,
    route => route.abort(),
  );
  await page.goto(`${site.url}/?redirect_to=connected/creditWalletTopup#login`);
  await submitSignIn(page, credentialsOf('aina'));
  await walletForm(page).tile(10).click();
  await walletForm(page).means.click();
  await expect(page.getByRole('radio')).toHaveText([/^4111 XXXX XXXX 1111/, 'Card or PayPal']);
  await methodRow(page, 'card').click();
  expect(scripts.join()).not.toContain('dropin');

  // The provider's real script refuses the local platform's token.
  await walletForm(page).confirm.click();
  await page.getByRole('button', { name: 'Try Another Method' }).click();
  expect(scripts.join()).toContain('dropin');
  await expect(walletForm(page).confirm).toBeEnabled();
});

test("a card pays in the provider's own form", async ({ page }) => {
  await imitateGateway(page);
  await page.route('**/paymentMean/type/BRAINTREE/init', async route => {
    const response = await route.fetch({ url: route.request().url().replace(HOST, site.url) });
    await route.fulfill({ response, json: { characteristics: { braintreeClientToken: clientToken } } });
  });
  await page.goto(`${site.url}/?redirect_to=connected/creditWalletTopup#login`);
  await submitSignIn(page, credentialsOf('chen'));
  await topUpWallet(page, 10, 'card');
  await page.getByText('Pay with card').waitFor();
  await expect(page.getByText('RM 10', { exact: true }).filter({ visible: true })).toHaveCount(1);
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect.poll(() => walletOf(site.control, 'chen')).toBe(1000);
});

test("shows an invitation's landing", async ({ page }) => {
  await page.goto(site.url + invitationLink('AINAX1001'));
  await expect(page.getByText('Activate your SIM and get 7 GB of free data.')).toBeVisible();
});

test("an address is found through the provider's script library, without a map", async ({ page }) => {
  const asked: string[] = [];
  page.on('request', request => asked.push(request.url()));
  await page.goto(`${site.url}/?redirect_to=connected/simReplacement#login`);
  await submitSignIn(page, credentialsOf('dina'));
  await orderReplacementButton(page).click();
  await expect(searchBox(page)).toHaveValue('');
  await searchBox(page).fill('Jalan Contoh');
  await suggestion(page, /1 Jalan Contoh/).click();
  await expect(searchBox(page)).toHaveValue(DEFAULT_ADDRESS);
  await expect(page.getByRole('application')).toHaveCount(0);

  await nextButton(page).click();
  await expect(addressField(page, 'street1')).toHaveValue('1 Jalan Contoh');
  await confirmAddress(page);
  await expect(deliveryRow(page, 'standard')).toBeVisible();
  expect(asked.filter(url => url.includes('library.js'))).toHaveLength(1);
});

test("an order goes on without the provider's script library if that doesn't answer in time", async ({ page }) => {
  await page.clock.install();
  await page.route(/library\.js/, () => {});
  await page.goto(`${site.url}/?redirect_to=connected/simReplacement#login`);
  await submitSignIn(page, credentialsOf('dina'));
  await orderReplacementButton(page).click();
  await skipButton(page).click();

  const isAsked = page.waitForRequest(/library\.js/);
  await confirmAddress(page, { street1: '1 Jalan Contoh', street2: 'Taman Contoh', postCode: '50450' });
  await isAsked;
  await page.clock.fastForward(10_000);
  await expect(deliveryRow(page, 'standard')).toBeVisible();
});
