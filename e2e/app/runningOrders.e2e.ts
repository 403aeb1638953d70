/*
 * Plays orders that run long, end late or lose their answer, and checks what the customer sees
 * meanwhile and afterwards. A test tells `control` how the next order or answer will behave,
 * presses the button that triggers it, and in several cases ends the order later by its uuid. Some
 * tests load the app anew through `restart`, so that the result has to come from the platform or
 * from what the browser has stored. Others install the page's clock before the flow begins, so
 * that long waits can be skipped.
 */
import type { Page } from '@playwright/test';

import { expect, nextButton, setVisibility, signIn, tab, test } from '../support';
import {
  activationOrders,
  answerPanel,
  chooseESim,
  choosePlan,
  homeButton,
  installButton,
  payButton,
  reachCheckout,
  takeESim,
  takeNewLine,
  takeNumber,
} from '../support/activation';
import { passTimeUntil } from '../support/clock';
import { confirmButton as confirmInLines, lineRow, startSwap } from '../support/lines';
import { orderButton, reachOrderCheckout } from '../support/ordering';
import { answerCardForm } from '../support/payments';
import { confirmButton, openDashboard, openOverDashboard, takePlan } from '../support/plans';
import { buyBooster, openTopUps, topUpOrders } from '../support/topUps';

const ORDER = { method: 'POST', path: '/private/v1/productOrder' };

/**
 * Without `exact`, a name would match as a part of a longer one, whatever its case.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const status = (page: Page) => page.getByTestId('status-card');

/**
 * The blank page ends the running app first, so the second step is a full load. The app's memory
 * is lost, while what the browser has stored stays.
 */
async function restart(page: Page) {
  await page.goto('about:blank');
  await page.goto('/');
}

test('the dashboard shows that a line is being activated, and then leads to its eSIM', async ({ page, control }) => {
  await reachCheckout(page);
  // This has to come before the press, because it shapes the order that is placed next.
  // IN_PROGRESS keeps that order open until `endOrder` is called.
  await control.nextOrder({ category: 'SIGNUP', state: 'IN_PROGRESS' });
  await payButton(page).click();
  // Without this wait, the restart could cut off the request before the platform has the order.
  await expect.poll(() => activationOrders(control)).toHaveLength(1);

  await restart(page);
  await expect(status(page).getByRole('heading')).toHaveText('Your line is being activated', { timeout: 20_000 });
  await expect(status(page).getByRole('button')).toHaveCount(0);

  const [order] = await activationOrders(control);
  // The poll above has seen the order, so the fallback only satisfies the type.
  await control.endOrder(order?.uuid ?? '', 'COMPLETED');
  await expect(page.getByText('Your line is active')).toBeVisible({ timeout: 20_000 });
  await expect(status(page).getByRole('heading')).toHaveText('Your eSIM is ready');
  await button(page, 'Install eSIM').click();
  await expect(page.getByText('Would you like to activate the eSIM on this device?')).toBeVisible();
});

// Each row gives a way to the checkout, the button that orders, the key under `loadingStatus` that
// is set while the app waits, and the text that ends the wait. `ordered` goes into the title and
// keeps the two titles distinct.
for (const { ordered, reach, press, key, done } of [
  {
    ordered: 'an eSIM',
    reach: (page: Page) => reachCheckout(page),
    press: payButton,
    key: 'redirectAfterActivating',
    done: 'Would you like to activate the eSIM on this device?',
  },
  {
    ordered: 'a SIM',
    reach: (page: Page) => reachOrderCheckout(page, 'dina'),
    press: orderButton,
    key: 'redirectAfterOrderingSIM',
    done: "We've got your SIM order.",
  },
]) {
  test(`the page that asks for patience with ${ordered} goes on when its order ends`, async ({
    page,
    control,
    preview,
  }) => {
    test.slow();
    // The clock must be in place before the app loads, so that the app's timers run on it.
    await page.clock.install();
    await reach(page);
    await control.nextOrder({ category: 'SIGNUP', state: 'IN_PROGRESS' });
    await press(page).click();
    // Time may only be moved on once the app is waiting for this order; the store shows that under
    // the flow's own key.
    await expect
      .poll(preview.state, { timeout: 30_000 })
      .toMatchObject({ loadingStatus: { [key]: { isLoading: true } } });
    // The pattern takes either wording, since both flows run through this line.
    await passTimeUntil(page, page.getByText(/please come back later|Check back in a few minutes/));

    const [order] = await control.orders();
    await control.endOrder(order?.uuid ?? '', 'COMPLETED');
    await expect(page.getByText(done)).toBeVisible({ timeout: 30_000 });
  });
}

test('a reactivated line is shown as such, and not offered for reactivation again, when every read after its order fails', async ({
  page,
  control,
}) => {
  await openDashboard(page, 'mei');
  await button(page, 'Reactivate Now').click();
  await takePlan(page, 'Light 20GB');
  await control.nextOrder({ category: 'CHANGEPLAN', state: 'IN_PROGRESS' });
  await confirmButton(page).click();
  await expect.poll(control.orders).toHaveLength(1);
  // The lookahead spares the paths that go on with `productOrder/sandBoxUuid` and aborts all
  // others under `private/v1/`. So the app can still learn that its order has ended, but can't
  // read the changed line. The route is added after the order was placed, or it would stop the
  // order as well.
  await page.route(/private\/v1\/(?!productOrder\/sandBoxUuid)/, route => route.abort());
  const [order] = await control.orders();
  await control.endOrder(order?.uuid ?? '', 'COMPLETED');

  await expect(page.getByText('Your line is active again')).toBeVisible({ timeout: 20_000 });
  // The notice tells of the finished order, while the card can't show the fresh line yet. It must
  // not fall back to offering the reactivation.
  await expect(status(page).getByRole('heading')).toHaveText('Your line is being reactivated');
  // The pattern has to equal the one given to `page.route`, or the block would stay and the new
  // plan could not be read.
  await page.unroute(/private\/v1\/(?!productOrder\/sandBoxUuid)/);
  await expect(page.getByTestId('plan-summary')).toContainText(/20\sGB/, { timeout: 20_000 });
});

test('a booster that was ordered before a restart is ordered again only on request', async ({ page, control }) => {
  await openTopUps(page, 'aina', 'topUp');
  await control.nextOrder({ state: 'IN_PROGRESS' });
  await buyBooster(page);
  await expect.poll(() => topUpOrders(control)).toHaveLength(1);

  await restart(page);
  await openTopUps(page, 'aina', 'topUp');
  await buyBooster(page);
  await expect(page.getByRole('dialog', { name: "We're still working on your last order" })).toBeVisible();
  await button(page, 'Wait').click();
  // "Wait" must leave the count at the one order placed before the restart.
  expect(await topUpOrders(control)).toHaveLength(1);
});

// Each row pairs the end of the title with the way the customer returns. `as const` keeps the
// pairs as tuples, so that `comeBack` can be called.
for (const [end, comeBack] of [
  ['when she is back', (page: Page) => setVisibility(page, 'visible')],
  ['at the next start, when it was closed meanwhile', restart],
] as const) {
  test(`a customer who leaves the app while she buys a booster reads the result ${end}`, async ({ page, control }) => {
    await page.clock.install();
    await openTopUps(page, 'aina', 'topUp');
    await control.nextOrder({ state: 'IN_PROGRESS' });
    await buyBooster(page);
    await expect.poll(() => topUpOrders(control)).toHaveLength(1);
    // The page is hidden before the order ends, so the result arrives while nobody can read it.
    await setVisibility(page, 'hidden');
    const [order] = await control.orders();
    await control.endOrder(order?.uuid ?? '', 'COMPLETED');
    await expect(tab(page, 'home')).toBeVisible();

    const notice = page.getByText('Your booster is active');
    // `toBeHidden` passes at once if nothing is there. Running ten seconds first gives a notice
    // that comes too early the time to show up.
    await page.clock.runFor(10_000);
    await expect(notice).toBeHidden();
    await comeBack(page);
    await expect(notice).toBeVisible({ timeout: 20_000 });
  });
}

test('the next start of the app reports a purchase whose answer came too late', async ({ page, control }) => {
  await openTopUps(page, 'aina', 'topUp');
  await control.answer({ ...ORDER, delay: 12_000 });
  await buyBooster(page);
  // The platform lists the purchase as completed although its answer is held back. The restart
  // then drops the page that asked, so the new start has to find the result by itself.
  await expect.poll(() => topUpOrders(control)).toEqual([['COMPLETED', 'TZDATA_5GB']]);
  await restart(page);
  await expect(page.getByText('Your booster is active')).toBeVisible({ timeout: 20_000 });
});

test('an account that takes long to register becomes the payer on the page that is open', async ({ page, control }) => {
  await signIn(page, 'fara', '/#connected/managePayments');
  await control.nextOrder({ category: 'PAYMENT_MEAN', after: 12_000 });
  await button(page, 'Add Payment Method').last().click();
  await answerCardForm(page, 'PayPal');
  await expect(page.getByText('Check back in a few minutes')).toBeVisible({ timeout: 20_000 });
  // The masked address is seven asterisks followed by word characters and the domain. `..` steps
  // up to its parent, whose joined text must end in the method and its "Default" mark, without a
  // space between them.
  await expect(page.getByText(/^\*{7}\w+@example\.com$/).locator('..')).toHaveText(/PayPalDefault$/, {
    timeout: 15_000,
  });
});

// The two ways in which the offer of the eSIM ends: the customer wants it elsewhere, or she
// cancels the installation after allowing the phone permission.
for (const [ending, end] of [
  ['is wanted on another device', (page: Page) => button(page, 'Other device').click()],
  [
    "can't be installed",
    async (page: Page) => {
      await installButton(page).click();
      await answerPanel(page, 'Phone permission', 'Allow');
      await answerPanel(page, 'Add eSIM', 'Cancel');
    },
  ],
] as const) {
  test(`an eSIM stays with its line until it ${ending}`, async ({ page }) => {
    // This prompt may come up at any step. Playwright runs the handler whenever the button is in
    // the way of an action or a check.
    await page.addLocatorHandler(button(page, 'Not now'), notNow => notNow.click());
    const isReady = page.getByRole('heading', { name: 'Your eSIM is ready' });
    await startSwap(page, 'fara');
    await chooseESim(page);
    await lineRow(page, 'Works').click();
    await nextButton(page).click();
    await confirmInLines(page).click();
    await expect(installButton(page)).toBeVisible();

    // The first round shows that the offer outlives a restart, the second that pressing "Install
    // eSIM" once doesn't use it up. `time` names the round in a failure.
    for (const time of ['after the swap', 'after the first press']) {
      await restart(page);
      await expect(isReady, time).toBeVisible({ timeout: 20_000 });
      await button(page, 'Install eSIM').click();
      await expect(installButton(page)).toBeVisible();
    }
    await end(page);
    await homeButton(page).click();
    // Waiting for the plan first makes the next check count: the heading would also be absent on a
    // dashboard that is still loading.
    await expect(page.getByTestId('plan-summary')).toBeVisible();
    await expect(isReady).toBeHidden();
  });
}

test('a customer who activates again after a lost answer is led to the line that her first order has created', async ({
  page,
  control,
  preview,
}) => {
  const path = '/private/v1/productOrder';
  await openDashboard(page, 'aina');
  await preview.navigate('activate');
  await takeESim(page);
  await takeNewLine(page);
  await choosePlan(page);
  await takeNumber(page);
  // Two reads of the order list come back empty, so the app can't find the order that the 504
  // below hides from it. `delivered` lets that order through all the same. Both answers are set
  // just before the press, as earlier requests could use them up.
  await control.answer({ method: 'GET', path, status: 200, body: [], times: 2 });
  await control.answer({ method: 'POST', path, delivered: true, status: 504 });
  await payButton(page).click();
  await expect(page.getByRole('alert')).toBeVisible();
  await payButton(page).click();
  await expect(page.getByRole('dialog', { name: 'Your last order has just gone through' })).toBeVisible();
  await button(page, 'Back to Home').click();
  await expect(page.getByRole('heading', { name: 'Your eSIM is ready' })).toBeVisible();
  // Two presses, but one order: the second press found the first order instead of placing another.
  expect(await activationOrders(control)).toHaveLength(1);
});

test('the auto-renewal stays as it was set while its order runs', async ({ page, control }) => {
  await page.clock.install();
  await openOverDashboard(page, 'aina', 'yourPlan');
  const renewal = page.getByRole('switch', { name: 'Auto-renew plan' });
  await control.nextOrder({ category: 'SWITCH_MODE', state: 'IN_PROGRESS' });
  await renewal.click();
  await button(page, 'TURN-OFF').click();
  await expect.poll(control.orders).toHaveLength(1);
  await passTimeUntil(page, page.getByText('Check back in a few minutes'));
  // The switch already shows the wanted state while the order runs, and is locked until the order
  // has ended.
  await expect(renewal).not.toBeChecked();
  await expect(renewal).toBeDisabled();
  const [order] = await control.orders();
  await control.endOrder(order?.uuid ?? '', 'COMPLETED');
  // The jump makes the app's waiting timers due, so that it can notice the end of the order.
  await page.clock.fastForward(11_000);
  await expect(renewal).toBeEnabled();
  await expect(renewal).not.toBeChecked();
});
