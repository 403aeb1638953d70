import type { Page } from '@playwright/test';

import { expect, holdBack, nextButton, signIn, test, type Control } from '../support';
import { stopTheClock } from '../support/clock';
import { allowance, rankFirst } from '../support/dashboard';
import { answerGateway, methodRow, orderCategories, walletOf } from '../support/payments';
import {
  addFacebook,
  changePlanButton,
  changePlanTo,
  choice,
  composeSmallPlan,
  confirmButton,
  confirmInDialog,
  openDashboard,
  openOverDashboard,
  paymentsDuring,
  priceBar,
  takePlan,
} from '../support/plans';
import { scan } from '../support/scan';
import { openVouchers, pickVoucher, voucherCard } from '../support/vouchers';

const planPage = (page: Page) => page.getByTestId('yourPlan');
const upcoming = (page: Page) => page.getByTestId('nextPlan');
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function ordersSent(control: Control) {
  const orders = (await control.orders()).filter(({ held }) => !held);
  return orders.map(({ order }) => {
    const { expectedCompletionDate, orderItems } = Object(order);
    const names: string[] = orderItems.map(({ product }: { product: { name: string } }) => product.name);
    return { date: expectedCompletionDate ?? null, names: names.sort() };
  });
}

async function orderFor(page: Page, moment: 'Right now' | 'At my next renewal') {
  await choice(page, moment).click();
  await confirmInDialog(page);
  await planPage(page).waitFor();
}

test('a change for the renewal costs nothing now, and can be cancelled', async ({ page, control }) => {
  await openDashboard(page, 'aina');
  await changePlanButton(page).click();
  await expect(page.getByRole('radio')).toHaveText([/Everyday 65GBRM41/, /Light 20GBRM25/, /Big 85GBRM50/]);
  await expect(nextButton(page)).toBeDisabled();
  await scan(page, 'ready-made plans');

  await choice(page, 'Everyday').click();
  await takePlan(page, 'Light 20GB');
  await expect(confirmButton(page)).toBeDisabled();
  await expect(page.getByText('Choose when your plan should change.')).toBeVisible();
  await scan(page, 'confirmation');

  expect(await paymentsDuring(control, 'aina', () => orderFor(page, 'At my next renewal'))).toEqual([]);
  await expect(page.getByText(/Your new plan is booked for/)).toBeVisible();
  await expect(upcoming(page)).toContainText('RM25');
  await expect(changePlanButton(page)).toBeDisabled();

  await upcoming(page).getByRole('button', { name: 'Cancel' }).click();
  await confirmButton(page).click();
  await expect(upcoming(page)).toBeHidden();
  await expect(changePlanButton(page)).toBeEnabled();
});

test('a voucher waits with the change: it is in the upcoming price, and offered for nothing else', async ({ page }) => {
  await openDashboard(page, 'aina');
  await changePlanTo(page, 'Everyday');
  await pickVoucher(page, 'HORSE2026');
  await choice(page, 'At my next renewal').click();
  await confirmButton(page).click();
  await expect(page.getByRole('dialog')).toContainText(/It costs RM\s33 for the first month, then RM\s41\/month\./);
  await confirmButton(page).last().click();
  await expect(upcoming(page)).toContainText('RM33');
  await expect(page.getByText(/Your new plan is booked for \d+ \w+ \d+/)).toBeVisible();

  await openVouchers(page, 'aina');
  await expect(voucherCard(page, 'BIG100')).toBeVisible();
  await expect(voucherCard(page, 'HORSE2026')).toHaveCount(0);
});

test('a line shows the plan that waits for it', async ({ page, control }) => {
  await rankFirst(control, 'aina', '01123456702');
  await signIn(page, 'aina', '/#connected/yourPlan');
  await expect(upcoming(page)).toContainText('RM53');
  await expect(allowance(page, 'Roaming Data')).toContainText('2 / 2 GB left');
  await scan(page, 'plan page');
});

test('each change that would cancel a booked plan names it, and no other plan can be booked for the renewal', async ({
  page,
  control,
  preview,
}) => {
  await rankFirst(control, 'aina', '01123456702');
  await openOverDashboard(page, 'aina', 'recommendedPlanDuringChangePlan');
  await takePlan(page, 'Light 20GB');
  await expect(page.getByRole('radio')).toHaveText(['Right now']);
  await choice(page, 'Right now').click();
  await confirmButton(page).click();
  await expect(page.getByRole('dialog')).toContainText(/another plan for .*RM53.*cancelled/);
  await page.keyboard.press('Escape');

  await preview.navigate('yourPlan');
  await page.getByRole('switch').click();
  await expect(page.getByRole('dialog')).toContainText(/another plan for .*RM53.*cancelled first/);
  await button(page, 'TURN-OFF').click();
  await expect(page.getByRole('switch')).not.toBeChecked();
  await expect(upcoming(page)).toBeHidden();
});

test('no plan changes until it is known whether another one is booked', async ({ page, control, preview }) => {
  await rankFirst(control, 'aina', '01123456702');
  await page.route(/sandBox/, route => route.fulfill({ status: 500 }));
  await openOverDashboard(page, 'aina', 'recommendedPlanDuringChangePlan');
  await takePlan(page, 'Light 20GB');
  await expect(page.getByRole('alert')).toContainText("couldn't check whether another plan is booked");
  await expect(confirmButton(page)).toBeDisabled();
  await scan(page, 'a booked plan that is unknown');

  await page.unroute(/sandBox/);
  await button(page, 'Try again').click();
  await expect(page.getByText(/another plan for .*RM53/)).toBeVisible();
  await expect(page.getByRole('radio')).toHaveText(['Right now']);

  // If only the first read has failed, the page reads again by itself.
  await preview.dispatch({ type: 'FETCH_NEXT_PLAN_FAILURE' });
  await button(page, 'Back').click();
  await takePlan(page, 'Light 20GB');
  await expect(page.getByText(/another plan for .*RM53/)).toBeVisible();
});

test('a change at once is one order, paid from the wallet', async ({ page, control }) => {
  await openDashboard(page, 'aina');
  await changePlanTo(page, 'Light 20GB');
  await orderFor(page, 'Right now');

  expect(await ordersSent(control)).toEqual([{ date: null, names: ['OZDATA20GB', 'OZVOICE_2_100', 'PPELVAR'] }]);
  expect(await control.customer('aina@example.com')).toMatchObject({ accountWallet: { amount: 50 } });
  await expect(planPage(page)).toContainText(/20\sGB\s\| 100\smins/);
  await button(page, 'Back').click();
  await expect(page.getByTestId('plan-summary')).toContainText(/20\sGB\s\| 100\smins/);
});

async function changeAtOnce(page: Page, control: Control, number: string) {
  await rankFirst(control, 'fara', number);
  await openOverDashboard(page, 'fara', 'recommendedPlanDuringChangePlan');
  await takePlan(page, 'Big 85GB');
  const release = await holdBack(page, /private\/v1\/productOrder$/);
  await choice(page, 'Right now').click();
  await confirmInDialog(page);
  await expect(page.getByText('Processing your request')).toBeVisible();
  release();
}

async function expectChange(page: Page) {
  await expect(page.getByText('Your plan has been changed')).toBeVisible({ timeout: 20_000 });
  await expect(page.getByTestId('plan-summary')).toContainText(/60\sGB/);
}

for (const [line, number, header, text] of [
  ['Fails', '0123456732', 'Plan Change Failed!', "We couldn't change your plan"],
  ['Refused', '0123456734', 'Plan Change Failed!', "We couldn't change your plan"],
  ['Slow', '0123456733', 'Change Plan', "We're still working on your order"],
] as const) {
  test(`the line "${line}" ends on "${text}"`, async ({ page, control }) => {
    await changeAtOnce(page, control, number);
    await expect(page.getByText(text)).toBeVisible({ timeout: 20_000 });
    await expect(page.getByRole('heading', { level: 1 })).toHaveText(header);
    await expect(button(page, 'Get Help')).toHaveCount(header === 'Change Plan' ? 0 : 1);
    await expect(page.getByRole('alert')).toHaveCount(0);
    // This page closes when the order ends.
    if (line === 'Slow') return expectChange(page);

    await scan(page, 'result');
    await button(page, 'Back to Home').click();
    await expect(page.getByTestId('plan-summary')).toContainText(/20\sGB/);
  });
}

test("a change whose order can't be read by itself is found in the list of all orders", async ({ page, control }) => {
  await changeAtOnce(page, control, '0123456735');
  await expectChange(page);
});

test('the renewal is switched off after a question, on without one, and back when refused', async ({
  page,
  control,
}) => {
  await openOverDashboard(page, 'aina', 'yourPlan');
  const renewal = page.getByRole('switch', { name: 'Auto-renew plan' });
  const modesSent = async () =>
    (await control.orders()).map(({ order }) => /"(PENDING_OFF|ON)"/.exec(JSON.stringify(order))?.[1]);

  await renewal.click();
  await button(page, 'Cancel').click();
  await renewal.click();
  await button(page, 'TURN-OFF').click();
  await expect(renewal).toBeEnabled();
  await expect(renewal).not.toBeChecked();
  await expect(changePlanButton(page)).toBeDisabled();
  expect(await modesSent()).toEqual(['PENDING_OFF']);

  await control.nextOrder({ codes: ['UNAUTHORIZED_ORDER'] });
  await renewal.click();
  await expect(page.getByText('Order Failed')).toBeVisible();
  await expect(renewal).not.toBeChecked();

  await renewal.click();
  await expect(changePlanButton(page)).toBeEnabled();
  await expect(renewal).toBeChecked();
  expect(await modesSent()).toEqual(['ON', 'ON', 'PENDING_OFF']);
});

test('a line that is off comes back on with one order for a double press', async ({ page, control }) => {
  await openDashboard(page, 'mei');
  await button(page, 'Reactivate Now').click();
  await takePlan(page, 'Light 20GB');
  await confirmButton(page).click({ trial: true });
  await scan(page, 'confirmation for a line that is off');
  await confirmButton(page).dblclick();
  await expect(page.getByTestId('plan-summary')).toContainText(/20\sGB\s\| 100\smins/);
  expect(await ordersSent(control)).toHaveLength(1);
});

test('going back right after "Confirm" sends nothing', async ({ page, control }) => {
  await openOverDashboard(page, 'mei', 'recommendedPlanDuringChangePlanModeOff');
  await takePlan(page, 'Light 20GB');
  await expect(confirmButton(page)).toBeEnabled();
  await page.clock.install();
  await stopTheClock(page);
  await confirmButton(page).click();
  await button(page, 'Back').click();
  await page.clock.runFor(3000);
  await page.clock.resume();

  await choice(page, 'Big 85GB').click();
  await expect(priceBar(page)).toContainText('RM 50/month');
  expect(await control.requests('v1/productOrder')).not.toContainEqual(expect.objectContaining({ method: 'POST' }));
});

test('a line that is paid ahead keeps renewing, and changes its plan at once after a payment with tax', async ({
  page,
  control,
  preview,
}) => {
  await openOverDashboard(page, 'chen', 'yourPlan');
  await page.getByRole('switch').click();
  await expect(page.getByText(/since you are on a Validity Plan/)).toBeVisible();
  await expect(page.getByRole('switch')).toBeChecked();

  await changePlanButton(page).click();
  await expect(choice(page, 'Unlimited 15 Mbps')).toContainText('Speed15 Mbps');
  await expect(choice(page, 'Light 20GB')).toContainText('RM26.50');
  await takePlan(page, 'Light 20GB');
  await expect(page.getByText('Your plan will change right away')).toBeVisible();
  await expect(page.getByRole('radio')).toHaveCount(0);

  for (let visit = 0; visit < 2; visit++) {
    await confirmInDialog(page);
    await expect.poll(preview.route).toBe('selectPaymentDuringTurnBackOn');
    expect(await preview.state()).toMatchObject({ selectPayment: { amount: 2650 } });
    await button(page, 'Back').click();
  }
  expect(await control.orders()).toEqual([]);
});

test('a payment at the bank is followed by the change, once', async ({ page, control }) => {
  await openDashboard(page, 'chen');
  await changePlanTo(page, 'Light 20GB');
  await confirmInDialog(page);
  await methodRow(page, 'bank').click();
  await answerGateway(page, 'Pay');

  await expect(planPage(page)).toContainText(/20\sGB\s\| 100\smins/, { timeout: 20_000 });
  expect(await orderCategories(control)).toEqual(['ACT', 'CHANGEPLAN']);
  expect(await walletOf(control, 'chen')).toBe(0);
});

test('an own plan is ordered exactly as it was composed', async ({ page, control }) => {
  await signIn(page, 'aina', '/#connected/selectPlan');
  await expect(page.getByText('Please pick one!')).toBeVisible();
  await choice(page, 'Unlimited').click();
  await expect(priceBar(page)).toContainText('RM 40/month');
  await expect(choice(page, /^6 GB/)).toBeChecked();
  await choice(page, '40 Mbps').click();
  await expect(priceBar(page)).toContainText('RM 50/month');
  await choice(page, 'High-Speed').click();
  await expect(priceBar(page)).toContainText('RM 30/month');
  await expect(page.getByText('(40GB + FREE 25GB)')).toBeVisible();

  await composeSmallPlan(page);
  await scan(page, 'builder');
  await nextButton(page).click();
  await addFacebook(page);
  await scan(page, 'add-ons');
  await nextButton(page).click();
  await expect(page.getByTestId('planSummary')).toContainText(/35 GBRM15.*100 minsRM5.*100 SMSRM6.*FacebookRM5.*RM31/);

  expect(await paymentsDuring(control, 'aina', () => orderFor(page, 'Right now'))).toEqual([3100]);
  const names = ['OZ5GT3', 'OZDATA_10GB', 'OZFACEBOOK10GB', 'OZSMS_100', 'OZVOICE_2_100', 'PPELVAR'];
  expect(await ordersSent(control)).toEqual([{ date: null, names }]);
});

test.describe('paid ahead', () => {
  test.beforeEach(async ({ page, preview }) => {
    await openOverDashboard(page, 'aina', 'selectPlan');
    await composeSmallPlan(page);
    await nextButton(page).click();
    await addFacebook(page);
    await expect.poll(preview.state).toMatchObject({ dashboard: { allOptions: expect.anything() } });
    await preview.navigate('customiseValidityDuringChangePlan');
    await expect(priceBar(page)).toContainText(/RM 27.90\/month.*Total for 90 daysRM 83.70/);
  });

  test('the platform charges what is quoted', async ({ page, control }) => {
    await scan(page, 'validity');
    await nextButton(page).click();
    await expect(page.getByText('Use voucher or code')).toBeHidden();
    expect(await paymentsDuring(control, 'aina', () => orderFor(page, 'Right now'))).toEqual([8370]);
  });

  test('the upcoming plan has the price of all its days, also after a reload', async ({ page }) => {
    await nextButton(page).click();
    await orderFor(page, 'At my next renewal');
    await expect(upcoming(page)).toContainText('RM83.70');
    await signIn(page, 'aina', '/#connected/yourPlan');
    await expect(upcoming(page)).toContainText(/90 Days ValidityRM83.70/);
  });

  test('"Next" takes the position of the slider, whose first position is a monthly plan', async ({ page }) => {
    await page.getByRole('slider').press('ArrowRight');
    await nextButton(page).click();
    await expect(page.getByTestId('planSummary')).toContainText('180 Days');
    await button(page, 'Back').click();
    await page.getByRole('slider').press('Home');
    await nextButton(page).click();
    await expect(confirmButton(page)).toBeVisible();
    await expect(priceBar(page)).toHaveText('Your new planRM 31/month');
  });
});

for (const [code, cents] of [
  ['PLAN10', 1500],
  ['BIG100', 0],
] as const) {
  test(`the voucher ${code} makes a plan cost ${cents} cents, on the page and at the platform`, async ({
    page,
    control,
  }) => {
    await openDashboard(page, 'aina');
    await changePlanTo(page, 'Light 20GB');
    await pickVoucher(page, code);
    await expect(page.getByTestId('planSummary')).toContainText(`SubtotalRM25Discount-RM${25 - cents / 100}`);
    await expect(priceBar(page)).toHaveText(`Your new planRM 25/monthFirst monthRM ${cents / 100}`);
    expect(await paymentsDuring(control, 'aina', () => orderFor(page, 'Right now'))).toEqual([cents]);
  });
}

test('the ready-made plans are read before the tap that shows them, and used once', async ({ page, control }) => {
  const reads = async () => (await control.requests('plan_en.json')).length;
  await openDashboard(page, 'aina');
  await expect.poll(reads).toBe(1);
  for (const expected of [1, 2]) {
    await changePlanButton(page).click();
    await expect(choice(page, 'Light 20GB')).toBeVisible();
    expect(await reads()).toBe(expected);
    await button(page, 'Back').click();
  }
});

test('the page says when the plans could not be read, and shows them after another try', async ({ page, control }) => {
  // The dashboard's read ahead fails too, but the dashboard shows no error for it.
  await control.answer({ path: 'plan_en.json', status: 500, times: 2 });
  await control.answer({ path: 'plan_en.json', status: 200, body: { plans: [] } });
  await openDashboard(page, 'aina');
  await expect.poll(() => control.requests('plan_en.json')).toHaveLength(1);
  await changePlanButton(page).click();
  for (const reads of [2, 3]) {
    await expect.poll(() => control.requests('plan_en.json')).toMatchObject(Array(reads).fill({ customer: null }));
    await button(page, 'Try again').click();
  }
  await expect(choice(page, 'Light 20GB')).toBeVisible();
});

test('a confirmation without an offer has nothing to confirm', async ({ page }) => {
  await openOverDashboard(page, 'mei', 'changePlanConfirmationModeOff');
  await expect(page.getByText('Choose a plan first.')).toBeVisible();
  await expect(confirmButton(page)).toBeDisabled();
  await scan(page, 'empty confirmation');
});
