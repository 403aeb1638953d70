/*
 * These tests close the app in the middle of an activation and check where it goes on. The app
 * keeps its progress under `last_checkpoint` in local storage, which the tests read directly,
 * while reopening the page plays the restart. One group of tests shows that the plan, number, SIM
 * card and voucher survive into the order. The other shows when the checkpoint must be gone, such
 * as after a sign-out or a refused SIM card.
 */
import type { Page } from '@playwright/test';

import { congratulation, expect, nextButton, openApp, signIn, signOut, test } from '../support';
import {
  activationOrders,
  choosePlan,
  homeButton,
  installButton,
  openScan,
  payButton,
  reachCheckout,
  startActivation,
  takeESim,
  takeNewLine,
  takeNumber,
  wheel,
} from '../support/activation';
import { lineButton } from '../support/dashboard';
import { reachCheck, resumeButton, startCheckButton } from '../support/identity';
import { scan } from '../support/scan';
import { pickVoucher, voucherRow } from '../support/vouchers';

const NEW_CARD = '896000000000500001';

const bill = (page: Page) => page.getByTestId('customerBox');
const question = (page: Page) => page.getByRole('dialog', { name: 'Are you sure you want to go back?' });
/**
 * Gives undefined when no checkpoint is stored, because the fallback '{}' has no `value`. The
 * tests for a cleared checkpoint rely on this.
 */
const storedStep = (page: Page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem('last_checkpoint') ?? '{}').value);

/** Closes the app as soon as this step is stored, and resumes the activation from the dashboard. */
async function interruptAfter(page: Page, step: string) {
  // Reopening before the step is stored would resume from an earlier one, so the poll has to come
  // first.
  await expect.poll(() => storedStep(page)).toBe(step);
  await openApp(page);
  await resumeButton(page).click();
}

test('Dina goes on where she stopped, at the plans, the numbers and the checkout', async ({ page, control }) => {
  test.slow();
  await startActivation(page, 'dina', { sim: 'card' });
  await interruptAfter(page, 'step1');
  await choosePlan(page, /Everyday/);
  await interruptAfter(page, 'step2');
  await wheel(page).getByRole('radio', { name: '012-888-1021' }).click();
  // Waits until the wheel has settled on the chosen number, since Next would otherwise take
  // whichever number is selected at that moment.
  await expect(wheel(page).getByRole('radio', { checked: true })).toHaveText('012-888-1021');
  await nextButton(page).click();
  await expect(page.getByTestId('priceBar').filter({ visible: true })).toContainText('RM 41');

  await interruptAfter(page, 'step3');
  await expect(bill(page)).toContainText('+60 12 888 1021');
  await page.getByRole('button', { name: 'Change my plan' }).click();
  await choosePlan(page);
  // A trial click waits until the button could be pressed but does not press it. It shows that the
  // checkout is back after the change of plan, which the stored step may not, as it was 'step3'
  // before too.
  await payButton(page).click({ trial: true });

  await interruptAfter(page, 'step3');
  await expect(bill(page)).toContainText('1021');
  await page.goBack();
  await scan(page, 'the question');
  await question(page)
    .getByRole('button', { name: /Cancel/i })
    .click();
  await payButton(page).click();
  await congratulation(page).waitFor();
  // Taking the first order apart from the rest lets the next line prove that there is just one. As
  // text, an order can be searched without knowing where in it the card number or the plan stands.
  const [sent, ...others] = (await activationOrders(control)).map(({ order }) => JSON.stringify(order));
  expect(others).toEqual([]);
  for (const part of [NEW_CARD, 'OZDATA20GB']) expect(sent).toContain(part);

  await homeButton(page).click();
  await expect(lineButton(page)).toContainText('1021');
  expect(await storedStep(page)).toBeUndefined();
});

test('a voucher is verified again, and goes into the order of a new line', async ({ page, control, preview }) => {
  await signIn(page, 'aina');
  await lineButton(page).waitFor();
  await preview.navigate('activate');
  await takeESim(page);
  await takeNewLine(page);
  await choosePlan(page);
  await takeNumber(page);
  await pickVoucher(page, 'HORSE2026');
  await expect.poll(() => storedStep(page)).toBe('step4');

  // A customer with a working line has no card on the dashboard to resume with.
  await openApp(page);
  await lineButton(page).waitFor();
  // Does by an action what the resume button does for the other customers.
  await preview.dispatch({ type: 'CONTINUE_ACTIVATION_CHECKPOINT' });
  await expect(voucherRow(page)).toContainText(/RM8 off/i);
  await payButton(page).click();
  await installButton(page).waitFor();
  const sent = (await activationOrders(control)).map(({ order }) => JSON.stringify(order));
  // The array must match as a whole, so a second order would fail here just as a missing voucher
  // would.
  expect(sent).toEqual([expect.stringContaining('HORSE2026')]);
});

test('Ben may scan his SIM card again when he goes back from the check, which keeps the checkpoint', async ({
  page,
}) => {
  await reachCheck(page);
  await startCheckButton(page).click();
  await interruptAfter(page, 'step3');
  // Ben had already started the check, yet resuming brings him to its start page and not to the
  // camera.
  await startCheckButton(page).waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  await question(page)
    .getByRole('button', { name: /Continue/i })
    .click();
  await page.getByRole('radio', { name: /^Physical SIM/ }).waitFor();
  // Leaving from the SIM choice keeps the resume button. This differs from going back from the
  // resumed plans, where the checkpoint is dropped.
  await page.goBack();
  await expect(resumeButton(page)).toBeVisible();
});

test.describe('there is nothing to resume', () => {
  test('after going back from the resumed plans', async ({ page }) => {
    await startActivation(page, 'dina');
    await interruptAfter(page, 'step1');
    await page.getByRole('radio', { name: /Light 20GB/ }).waitFor();
    await page.getByRole('button', { name: 'Back' }).click();
    await question(page)
      .getByRole('button', { name: /Continue/i })
      .click();
    await openScan(page);
    await expect.poll(() => storedStep(page)).toBeUndefined();
  });

  test('after a sign-out', async ({ page }) => {
    await reachCheckout(page);
    await openApp(page);
    // Shows that there was a checkpoint to resume, without which the expectation after the
    // sign-out would prove nothing.
    await resumeButton(page).waitFor();
    await signOut(page);
    await expect.poll(() => storedStep(page)).toBeUndefined();
  });

  test("for Gita's ordered line", async ({ page }) => {
    await startActivation(page, 'gita', { sim: 'card' });
    await page.getByRole('dialog').getByRole('radio').first().click();
    await page
      .getByRole('dialog')
      .getByRole('button', { name: /^(Confirm|Activate|Next|Continue)$/i })
      .click();
    // The checkout is ready for payment at this point, and still no step may have been stored for
    // a line that is already ordered.
    await payButton(page).click({ trial: true });
    expect(await storedStep(page)).toBeUndefined();
  });

  test('with a SIM card that was used meanwhile', async ({ page, control }) => {
    await reachCheckout(page, { sim: 'card' });
    // Set only after the checkout is reached, so the card is still accepted on the way there. The
    // answer has status 200 and carries its refusal in the body, so the app has to look at the
    // error codes and not just at the status.
    await control.answer({
      path: 'productOrder/signup',
      status: 200,
      body: { errorCodeList: ['SIM_NOT_AVAILABLE'] },
      times: 0,
    });
    await interruptAfter(page, 'step3');
    await expect(page.getByText('This SIM card is already activated')).toBeVisible();
    expect(await storedStep(page)).toBeUndefined();
    await openScan(page);
  });

  test('in stored text that is no JSON', async ({ page }) => {
    await reachCheckout(page);
    await page.evaluate(() => localStorage.setItem('external_id', '{oops'));
    await openApp(page);
    // Wait for this button first: the count of zero below would also hold on a page that is still
    // blank.
    await expect(page.getByRole('button', { name: /Activate/ })).toBeVisible();
    await expect(page.getByText('Let’s complete your SIM activation!')).toHaveCount(0);
  });
});
