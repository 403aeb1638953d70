/*
 * Reaches the pages where a customer tops up: boosters, passes, roaming, calls abroad and their
 * dialogs. The helpers at the top go through the choices on a page and stop there, and the screens
 * chain them with further steps such as opening the dialog. Where a screen needs a special state,
 * it sets up the platform or the network first and opens the page afterwards, since the page could
 * otherwise load without it.
 */
import type { Page } from '@playwright/test';

import { holdBack } from '../../support';
import { rankFirst } from '../../support/dashboard';
import { confirmDialog, mainButton, offer, openTopUps, pickCountry } from '../../support/topUps';
import { pickVoucher } from '../../support/vouchers';
import type { SheetScreen, SheetScreens } from '../types';

/**
 * Both the loading and the failed screens catch their requests with this pattern, so they act on
 * the same reads.
 */
const PRICE_LIST = /productOffering/;
const VOICE_PASS = /^60/;

/**
 * Needs a page on which the main button leads to a dialog. On the booster page it leads to the
 * summary instead, so confirmBoosters has to come first there.
 */
async function openDialog(page: Page) {
  await mainButton(page).click();
  await page.getByRole('dialog').waitFor();
}

async function chooseBoosters(page: Page) {
  await openTopUps(page, 'chen', 'topUp');
  await offer(page, /^5 GB/).click();
  await offer(page, /^100 SMS/).click();
}

async function confirmBoosters(page: Page) {
  await chooseBoosters(page);
  await mainButton(page).click();
  await page.getByTestId('topUpSummary').waitFor();
}

async function choosePass(page: Page, customer: 'aina' | 'chen', name: RegExp) {
  await openTopUps(page, customer, 'powerPass');
  await offer(page, name).first().click();
}

async function chooseDayPass(page: Page, customer: 'aina' | 'chen', country: string) {
  await openTopUps(page, customer, 'selectRoamingCountry');
  await pickCountry(page, /./, country);
  // Takes the last radio button on the page, whatever its offer is called.
  await page.getByRole('radio').last().click();
}

async function chooseCallsAbroad(page: Page) {
  await openTopUps(page, 'chen', 'selectIDDCountry');
  await pickCountry(page, /Singap/, 'singap');
  await offer(page, /^60/).click();
  await offer(page, /^50/).click();
}

const plain = (route: string, customer: 'aina' | 'chen' = 'aina'): SheetScreen => ({
  async reach({ page }) {
    await openTopUps(page, customer, route);
    // A disabled offer doesn't count, so a page on which nothing can be chosen times out here and
    // is reported as failed.
    await page.getByRole('radio', { disabled: false }).first().waitFor();
  },
});

/** Shows a page while it reads its price list, and after the read has failed. */
function unread(name: string, open: (page: Page) => Promise<unknown>): SheetScreens {
  // The name becomes the start of both keys: "roaming" gives roamingLoading and roamingFailed,
  // which the caller spreads among its own screens.
  return {
    [`${name}Loading`]: {
      async reach({ page }) {
        // Has to come before the page opens, or the list could arrive before it is held.
        await holdBack(page, PRICE_LIST);
        await open(page);
        await page.getByRole('progressbar').last().waitFor();
      },
    },
    [`${name}Failed`]: {
      async reach({ page }) {
        await page.route(PRICE_LIST, route => route.fulfill({ status: 500 }));
        await open(page);
        // Finds the English "to refresh" as well as the Malay "untuk muat" and "untuk segar", also
        // at the start of longer words.
        await page.getByText(/to refresh|untuk (muat|segar)/i).waitFor();
      },
    },
  };
}

export const screens: SheetScreens = {
  menu: plain('booster'),
  boosters: { whole: true, reach: ({ page }) => chooseBoosters(page) },
  harvest: {
    whole: true,
    async reach({ page, control }) {
      // Runs from 0 to the start of 2100 in UTC, so the event is under way whenever the pictures
      // are taken before then.
      await control.setConfig({ events: [{ name: 'harvest', startDateTime: 0, endDateTime: Date.UTC(2100, 0) }] });
      await chooseBoosters(page);
    },
  },
  ...unread('boosters', page => openTopUps(page, 'aina', 'topUp')),
  addOns: {
    async reach({ page, control }) {
      await rankFirst(control, 'imran', '0123456762');
      await openTopUps(page, 'imran', 'topUp?switchToPromo=true');
      await offer(page, /YouTube/)
        .first()
        .click();
    },
  },
  hotspot: plain('topUpHotspot'),
  confirmation: { reach: ({ page }) => confirmBoosters(page) },
  confirmationDialog: { reach: ({ page }) => confirmBoosters(page).then(() => openDialog(page)) },
  powerPass: { whole: true, reach: ({ page }) => choosePass(page, 'aina', VOICE_PASS) },
  powerPassVoucher: {
    reach: ({ page }) => choosePass(page, 'chen', VOICE_PASS).then(() => pickVoucher(page, 'HORSE2026')),
  },
  powerPassDialog: { reach: ({ page }) => choosePass(page, 'aina', VOICE_PASS).then(() => openDialog(page)) },
  powerPassRefused: { reach: ({ page }) => choosePass(page, 'aina', /^100/).then(() => openDialog(page)) },
  buying: {
    async reach({ page, control }) {
      // Decides the state of the order that confirmDialog places below, so it must be set first.
      await control.nextOrder({ state: 'IN_PROGRESS' });
      await choosePass(page, 'aina', VOICE_PASS);
      await openDialog(page);
      await confirmDialog(page);
      await page.getByRole('alert').first().waitFor();
    },
  },
  ...unread('powerPass', page => openTopUps(page, 'aina', 'powerPass')),
  international: plain('international'),
  countries: plain('selectRoamingCountry'),
  longCountries: {
    async reach({ page }) {
      await openTopUps(page, 'aina', 'selectIDDCountry');
      // The letters "ni" also stand inside "Bosnia", so that country stays in the list and can be
      // chosen.
      await page.getByRole('searchbox').fill('ni');
      await offer(page, /Bosnia/).click();
    },
  },
  noCountry: {
    async reach({ page }) {
      await openTopUps(page, 'aina', 'selectIDDCountry');
      await page.getByRole('searchbox').fill('Atlantis');
    },
  },
  roaming: { whole: true, reach: ({ page }) => chooseDayPass(page, 'chen', 'bosnia') },
  roamingDialog: { reach: ({ page }) => chooseDayPass(page, 'chen', 'bosnia').then(() => openDialog(page)) },
  roamingHeld: { reach: ({ page }) => chooseDayPass(page, 'aina', 'thai').then(() => openDialog(page)) },
  lineOff: {
    async reach({ page, control }) {
      // Ranks the same line first as noPlan does. There the booster page says that it has no plan,
      // while here the steps still go as far as choosing a day pass.
      await rankFirst(control, 'chen', '0123456712');
      await chooseDayPass(page, 'chen', 'bosnia');
    },
  },
  noPlan: {
    async reach({ page, control }) {
      await rankFirst(control, 'chen', '0123456712');
      await openTopUps(page, 'chen', 'topUp');
      await page.getByText(/no plan yet|belum ada pelan/).waitFor();
    },
  },
  ...unread('roaming', page =>
    openTopUps(page, 'aina', 'selectRoamingCountry').then(() => pickCountry(page, /Thai/, 'thai')),
  ),
  noOffer: {
    async reach({ page }) {
      await openTopUps(page, 'aina', 'roamingOffer');
      await page.getByRole('status').last().waitFor();
    },
  },
  callsAbroad: { reach: ({ page }) => chooseCallsAbroad(page) },
  callsAbroadDialog: { reach: ({ page }) => chooseCallsAbroad(page).then(() => openDialog(page)) },
};
