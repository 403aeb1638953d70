import type { Page } from '@playwright/test';

import { languageButton } from './account';
import { credentialsOf } from './customers';
import { expect, test } from './fixtures';
import { invitationLink } from './rewards';
import { signInButton, submitSignIn, tab } from './session';
import type { withWebBuild } from './webBuild';

type Site = ReturnType<typeof withWebBuild>;

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

const ORDERS = 'My SIM Orders';
const ORDERS_IN_MALAY = 'Pesanan SIM Saya';

/** The pages to which a customer can come after the sign-in, and how to recognise them. */
const PLACES = {
  dashboard: (page: Page) => page.getByRole('tab', { name: /Home|Utama/, selected: true }),
  orders: (page: Page) => page.getByRole('heading', { name: RegExp(`${ORDERS}|${ORDERS_IN_MALAY}`), level: 1 }),
};

export async function signInAt(page: Page, address: string, customer = 'aina') {
  await page.goto(address);
  await submitSignIn(page, credentialsOf(customer));
}

async function openFromAccount(page: Page, site: Site, row: string) {
  await signInAt(page, site.url);
  await tab(page, 'account').click();
  await button(page, row).click();
}

const WAYS: { way: string; leadsTo: keyof typeof PLACES; go: (page: Page, site: Site) => Promise<unknown> }[] = [
  { way: "the site's own address", leadsTo: 'dashboard', go: (page, site) => page.goto(site.url) },
  {
    way: 'a link into the app',
    leadsTo: 'orders',
    go: (page, site) => page.goto(`${site.url}/#connected/orders?from=mail`),
  },
  {
    way: 'a link in an open page',
    leadsTo: 'orders',
    async go(page, site) {
      await page.goto(site.url);
      await signInButton(page).waitFor();
      await page.evaluate(() => void (location.hash = 'connected/orders'));
    },
  },
  {
    way: 'a reload',
    leadsTo: 'orders',
    async go(page, site) {
      await openFromAccount(page, site, ORDERS);
      await PLACES.orders(page).waitFor();
      await page.reload();
      // Reload once more, on the sign-in page.
      await signInButton(page).waitFor();
      await page.reload();
    },
  },
  {
    way: 'a copied address',
    leadsTo: 'orders',
    async go(page, site) {
      await openFromAccount(page, site, ORDERS);
      await PLACES.orders(page).waitFor();
      const address = page.url();
      await page.goto('about:blank');
      await page.goto(address);
    },
  },
  {
    way: 'an expired session',
    leadsTo: 'orders',
    async go(page, site) {
      await signInAt(page, site.url);
      await tab(page, 'account').click();
      await site.control.revokeTokens();
      await button(page, ORDERS).click();
    },
  },
  {
    way: 'a sign-out',
    leadsTo: 'dashboard',
    async go(page, site) {
      await openFromAccount(page, site, 'Sign out');
      await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click();
    },
  },
  {
    way: 'a change of language',
    leadsTo: 'dashboard',
    async go(page, site) {
      await openFromAccount(page, site, 'Settings');
      await button(page, /^Change Language$/i).click();
      await page.getByRole('radio', { name: 'Bahasa Malaysia' }).click();
      await button(page, 'Confirm').click();
      await button(page, 'OK').click();
      await button(page, 'Log Masuk').waitFor();
    },
  },
  {
    way: 'a change of language before the sign-in',
    leadsTo: 'orders',
    async go(page, site) {
      await page.goto(`${site.url}/#connected/orders`);
      await languageButton(page).click();
      await page.getByRole('radio', { name: 'Bahasa Malaysia' }).click();
      await Promise.all([page.waitForEvent('load'), button(page, 'OK').click()]);
    },
  },
  {
    way: 'Back from the help centre',
    leadsTo: 'dashboard',
    async go(page, site) {
      await signInAt(page, `${site.url}/#login`);
      await expect(page).toHaveURL(/helpdesk/);
      await page.goBack();
    },
  },
  {
    way: '"OK" on an invitation',
    leadsTo: 'dashboard',
    async go(page, site) {
      await page.goto(site.url + invitationLink('AINAX1001'));
      await button(page, 'OK').click();
    },
  },
];

/**
 * The web build forgets the session when its page closes. So after each of these ways, the customer must come to the
 * right page once she has signed in again.
 */
export function testWaysToSignIn(site: Site) {
  for (const { way, leadsTo, go } of WAYS) {
    test(`${way} ends on the sign-in, and after it on the ${leadsTo}`, async ({ page }) => {
      await go(page, site);
      await submitSignIn(page, credentialsOf('aina'));
      await expect(PLACES[leadsTo](page)).toBeVisible();
    });
  }
}
