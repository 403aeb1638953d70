import type { Locator, Page } from '@playwright/test';

import { expect, newcomer, tab, test, type Control } from '../support';
import { homeButton, installButton, payButton } from '../support/activation';
import { allowance, buyMoreButton, lineButton } from '../support/dashboard';
import { goBack, messageField, row } from '../support/help';
import { paymentRows } from '../support/history';
import { activateButton, passCheck, reachCheckAsNewcomer } from '../support/identity';
import { askToSuspend, askToTerminate, backHomeButton, chooseFromMenu, confirmButton } from '../support/lines';
import { answerCardForm, methodRow, orderCategories } from '../support/payments';
import { changePlanTo, choice, confirmInDialog, priceBar } from '../support/plans';
import { confirmDialog, offer, pickCountry } from '../support/topUps';

const LINE = 'Line 1';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

function centsIn(text: string) {
  const [, ringgit] = /RM\s?(\d+(?:\.\d\d)?)/.exec(text) ?? [];
  if (!ringgit) throw new Error(`"${text}" names no amount`);
  return Math.round(Number(ringgit) * 100);
}

const quoteOf = async (price: Locator) => centsIn(await price.innerText());

async function activateESim(page: Page, control: Control) {
  await reachCheckAsNewcomer(page, control);
  await passCheck(page);

  await payButton(page).click({ trial: true });
  const quote = await quoteOf(priceBar(page).getByText('To pay now').locator('..'));
  await payButton(page).click();
  await methodRow(page, 'card').click();
  await answerCardForm(page, 'Visa card');
  // On a slow machine, the platform may have finished the check by now. Then the app activates the line without this
  // button.
  await activateButton(page).or(installButton(page)).waitFor();
  if (await activateButton(page).isVisible()) await activateButton(page).click();
  await button(page, 'Other device').click();
  await homeButton(page).click();
  await page.getByRole('checkbox', { name: "Don't show again" }).click();
  await button(page, 'Not now').click();
  await expect(lineButton(page)).toContainText(/888.?1014/);
  return quote;
}

async function buyData(page: Page) {
  await buyMoreButton(page).click();
  await offer(page, /^5 GB/).click();
  await button(page, 'Confirm').click();
  await button(page, 'Pay').click({ trial: true });
  const quote = await quoteOf(priceBar(page));
  await button(page, 'Pay').click();
  await confirmDialog(page);
  await expect(page.getByText('Your booster is active')).toBeVisible();
  return quote;
}

async function buyRoamingPass(page: Page) {
  await button(page, 'Going Abroad?').click();
  await pickCountry(page, 'Thailand');
  await offer(page, /^7-Day/).click();
  const quote = await quoteOf(offer(page, /^7-Day/));
  await button(page, 'Buy Pass').click();
  await confirmDialog(page);
  await expect(page.getByText('Your roaming pass is ready')).toBeVisible();
  await expect(allowance(page, 'Roaming Zone A')).toBeVisible();
  return quote;
}

async function changePlan(page: Page) {
  await changePlanTo(page, 'Big 85GB');
  await choice(page, 'Right now').click();
  const quote = await quoteOf(priceBar(page));
  await confirmInDialog(page);
  await expect(page.getByText('Your plan has been changed')).toBeVisible();
  await expect(page.getByTestId('yourPlan')).toContainText(/60\sGB/);
  await goBack(page);
  return quote;
}

async function raiseTicket(page: Page) {
  await tab(page, 'help').click();
  await row(page, 'Submit a Ticket').click();
  await page.getByRole('radio', { name: 'Network Coverage' }).click();
  await messageField(page).fill('No signal in the lift');
  await button(page, 'Submit').click();
  await expect(row(page, /#\d+/).first()).toHaveText(/New/);
  await goBack(page);
  await goBack(page);
  await tab(page, 'home').click();
}

async function suspendAndResume(page: Page) {
  await lineButton(page).last().click();
  await askToSuspend(page, LINE);
  await confirmButton(page).click();
  await backHomeButton(page).click();
  await expect(page.getByTestId('status-card')).toContainText('Your line is suspended');

  await lineButton(page).last().click();
  await chooseFromMenu(page, LINE, 'resume');
  await confirmButton(page).click();
  await backHomeButton(page).click();
  await expect(allowance(page, 'Data')).toBeVisible();
  await expect(page.getByTestId('status-card')).toBeHidden();
}

async function endLine(page: Page) {
  await lineButton(page).last().click();
  await askToTerminate(page, LINE, '0128881014');
  await confirmButton(page).click();
  await expect(page.getByText('Your line +60 12 888 1014 is now terminated')).toBeVisible();
  await backHomeButton(page).click();
  await expect(lineButton(page)).toContainText('N/A');
}

async function askForDeletion(page: Page) {
  await tab(page, 'account').click();
  for (const name of ['Settings', 'Delete Account', 'Proceed']) await button(page, name).click();
  await page.getByRole('dialog').getByRole('textbox').fill(newcomer.email);
  await button(page, 'Delete').click();
  await page.getByRole('radio', { name: 'Other Reasons' }).click();
  await messageField(page).fill('Moving abroad');
  await button(page, 'Submit').click();
  await expect(page.getByText('Deletion Request Sent')).toBeVisible();
}

test("a customer's life, from the first eSIM to the request to delete her account", async ({ page, control }) => {
  test.setTimeout(240_000);
  page.setDefaultTimeout(20_000);

  const quotes = [
    await test.step('an eSIM', () => activateESim(page, control)),
    await test.step('a booster', () => buyData(page)),
    await test.step('a roaming pass', () => buyRoamingPass(page)),
    await test.step('another plan', () => changePlan(page)),
  ];

  await test.step('the history', async () => {
    await tab(page, 'payments').click();
    await page.getByRole('link', { name: 'Show All' }).click();
    await expect(paymentRows(page)).toHaveCount(quotes.length);
    expect((await paymentRows(page).allInnerTexts()).map(centsIn).reverse()).toEqual(quotes);
    await goBack(page);
  });

  await test.step('a ticket', () => raiseTicket(page));
  await test.step('a lost SIM', () => suspendAndResume(page));
  await test.step('the end of the line', () => endLine(page));
  await test.step('the deletion', () => askForDeletion(page));

  const { login, paymentRequest } = await control.customer(newcomer.email);
  expect(paymentRequest.map(({ amount }) => amount).sort()).toEqual(quotes.sort());
  expect((await control.tickets()).slice(-2)).toMatchObject([
    { subject: 'Network Coverage' },
    { subject: `Account deletion request for user:${login.externalId}` },
  ]);
  const orders = await orderCategories(control);
  expect(orders.slice(orders.indexOf('PAYMENT_MEAN'))).toEqual([
    'PAYMENT_MEAN',
    'SIGNUP',
    'TOPUP',
    'TOPUP',
    'CHANGEPLAN',
    'SUSPENSION',
    'REACTIVATION',
    'TERMINATION',
  ]);
});
