/*
 * These browser tests walk through the identity check of an activation: the document scan, the
 * personal form, the selfie, the payment and the wait for the platform. They drive the page as a
 * customer would, then compare what it shows with two other sources. `control` gives the
 * platform's customers and orders and sets its answers, while `preview` gives the app's route,
 * state and recorded device calls. The steps build on one another, so a test has to pass the scan
 * and the form before a selfie or a payment is possible.
 */
import type { Page } from '@playwright/test';

import {
  congratulation,
  expect,
  newcomer,
  nextButton,
  openApp,
  test,
  type Control,
  type PreviewHandle,
} from '../support';
import { activationOrders, answerPanel, homeButton, installButton, payButton, takeNumber } from '../support/activation';
import { setFast } from '../support/clock';
import { lineButton } from '../support/dashboard';
import {
  activateButton,
  billingBox,
  passCheck,
  personField,
  reachCheck,
  reachCheckAsNewcomer,
  resumeButton,
  retryButton,
  scanButton,
  scanDocument,
  selfieButton,
  startCheckButton,
  takeSelfie,
} from '../support/identity';
import { answerCardForm, methodRow } from '../support/payments';
import { scan } from '../support/scan';

const BEN = 'ben@example.com';

/**
 * `exact` counts for string names only, as Playwright ignores it for a regular expression. That is
 * why 'State' finds the button before a state is chosen, but not once it is called 'State: Kuala
 * Lumpur'.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name });
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });
const bill = (page: Page) => page.getByTestId('customerBox');

/** The middle of the document in front of the camera, as a share of the view's width. */
const documentInView = (page: Page) =>
  page
    .locator('img[src*="/specimens/"]')
    .first()
    .locator('..')
    .evaluate(({ offsetLeft, offsetTop, offsetWidth, offsetHeight, offsetParent }: HTMLElement) =>
      [offsetLeft + offsetWidth / 2, offsetTop + offsetHeight / 2].map(part => part / (offsetParent?.clientWidth ?? 0)),
    );

/**
 * Counts the orders of category INDIVIDUAL. `Object()` turns a missing order into an empty object,
 * so such an entry is left out instead of throwing.
 */
const documentsSent = async (control: Control) =>
  (await control.orders()).filter(({ order }) => Object(order).category === 'INDIVIDUAL').length;

async function payByNewCard(page: Page) {
  await payButton(page).click();
  await methodRow(page, 'card').click();
  await answerCardForm(page, 'Visa card');
}

test('a newcomer gets from the welcome page to a working line', async ({ page, control, preview }) => {
  test.slow();
  await reachCheckAsNewcomer(page, control);

  await button(page, 'Why do I need to perform this step?').click();
  await scan(page, 'explanation');
  await button(page, /^OK$/i).click();
  await scan(page, 'introduction');
  await startCheckButton(page).click();
  await scanButton(page).waitFor();
  await scan(page, 'document');
  // Measured before the scan, while the camera view is still on the page. Both parts are shares of
  // the view's width, the vertical one too, so that one factor can scale them later.
  const inView = await documentInView(page);
  await scanDocument(page);
  await expect(personField(page, 'birthdate')).toHaveValue('01/01/1990');
  await scan(page, 'form');
  // The edited name, not the scanned one, must turn up on the bill after the selfie.
  await personField(page, 'name').fill('NORA BINTI CONTOH');
  await nextButton(page).click();
  await selfieButton(page).waitFor();
  await scan(page, 'selfie');
  await takeSelfie(page);

  await expect(bill(page)).toContainText('NORA BINTI CONTOH');
  await expect(bill(page)).toContainText(/900101-14-\d{4}/);
  // By now the document and the selfie have been handled, so any leak would show. Recorded calls
  // and local storage are joined into one string, which may hold no picture data, no part of the
  // name and no birthdate digits.
  const traces = await page.evaluate(() => JSON.stringify([window.preview?.calls, { ...localStorage }]));
  expect(traces).not.toMatch(/iVBOR|\/9j\/|CONTOH|900101/);
  const cuts = (await preview.calls('crop')).map(([area]) => Object(area));
  // A crop area is given by its corner and size, so half the size is added to get its middle. With
  // x 312 and width 400 the middle is 512, which fits a share of 0.5, since 1024 * 0.5 = 512. The
  // precision of -1 allows a difference of less than 5.
  const middles = cuts.map(({ x, y, width, height }) => [x + width / 2, y + height / 2]);
  expect(middles).toEqual([inView.map(share => expect.closeTo(1024 * share, -1))]);
  // Two pictures were taken, one of the document and one of the face, and a deletion is expected
  // for both.
  expect(await preview.calls('pictureFiles.delete')).toHaveLength(2);

  // The fallback '{}' makes a missing entry read as undefined, so the comparison below fails with
  // a clear message instead of an error while reading `value`.
  const stored = await page.evaluate(() => JSON.parse(localStorage.getItem('external_id') ?? '{}').value);
  expect(stored).toBe((await control.customer(newcomer.email)).login.externalId);

  await payByNewCard(page);
  // On a slow machine, the platform's three seconds may be over by now. Then the app activates the line without this
  // button.
  await activateButton(page).or(installButton(page)).waitFor();
  // `isVisible` answers at once without waiting, so it is of use only after the wait above has
  // seen one of the two buttons.
  if (await activateButton(page).isVisible()) await activateButton(page).click();
  await button(page, 'Other device').click();
  await homeButton(page).click();
  await expect(lineButton(page)).toContainText(/888.?1014/);
  // Whether the button was pressed or the app went ahead by itself, exactly one activation may
  // have been ordered.
  expect(await activationOrders(control)).toHaveLength(1);
  expect(await page.evaluate(() => localStorage.getItem('last_checkpoint'))).toBeNull();
});

test('Ben gets everything wrong once', async ({ page, control, preview }) => {
  test.slow();
  await reachCheck(page, '/ios');
  await startCheckButton(page).click();
  // A document of the wrong kind is answered by a dialog over the page, while the blurred card
  // below leads to a failure page with a retry button.
  await scanDocument(page, /A driving licence/);
  await expect(page.getByRole('dialog')).toContainText('Please make sure you are using a valid id');
  await answerPanel(page, 'Oops! An error occurred', 'OK');

  await scanDocument(page, /A blurred card/);
  await expect(heading(page, 'Oops! ID Scan failed')).toBeVisible();
  await scan(page, 'failure');
  await retryButton(page).click();
  await scanDocument(page, /An identity card/);
  await billingBox(page).waitFor();
  await nextButton(page).click();

  for (const face of [/Somebody else/, /In poor light/]) {
    await takeSelfie(page, face);
    await expect(heading(page, 'Oops! Selfie Scan failed')).toBeVisible();
    await scan(page, 'failed selfie');
    await retryButton(page).click();
  }
  // Two failed selfies must leave the customer's status on the platform as it was. The retry
  // button therefore leads to another selfie, without a new document scan.
  expect((await control.customer(BEN)).individual.status).toBe('INITIALIZED');
  const events = (await preview.calls('analytics.logEvent')).map(([name]) => name);
  // `arrayContaining` accepts other events around these two and does not check their order.
  expect(events).toEqual(expect.arrayContaining(['selfie_failed_threshold', 'ekyc_verification_pending']));

  await takeSelfie(page);
  await expect(bill(page)).toContainText('BEN CONTOH');
  // Three documents were scanned: the licence, the blurred card and the identity card. The
  // repeated selfies must not raise the number.
  expect(await documentsSent(control)).toBe(3);

  // Going back from the checkout to the numbers must not cost Ben his identity check: after taking
  // a number he is at the checkout again, with his name on the bill.
  await page.goBack();
  await expect.poll(preview.route).toBe('chooseNumberDuringActivate');
  await takeNumber(page);
  await expect(bill(page)).toContainText('BEN CONTOH');
});

test.describe('west of Greenwich, in a wide window', () => {
  // The time zone matters for the birthdate. Midnight UTC on 25 March 1988 is still 24 March,
  // 16:00, in Los Angeles, so code that mixes local and UTC dates would be a day off.
  test.use({ timezoneId: 'America/Los_Angeles', viewport: { width: 1280, height: 720 } });

  test('a passport, with another address for the bills', async ({ page, control }) => {
    await reachCheck(page);
    await startCheckButton(page).click();
    await scanDocument(page, /A passport/);
    await expect(personField(page, 'birthdate')).toHaveValue('25/03/1988');
    await personField(page, 'street').fill('1 Sample Road');
    await personField(page, 'city').fill('Singapore');
    await personField(page, 'postcode').fill('018956');
    await personField(page, 'state').fill('Central');
    await billingBox(page).click();
    await nextButton(page).click();

    await button(page, 'State').click();
    await scan(page, 'states');
    await page.getByRole('radio', { name: 'Johor' }).click();
    // A state alone does not complete the billing address. The postcode typed next fills in the
    // city and also replaces the chosen Johor with Kuala Lumpur.
    await expect(nextButton(page)).toBeDisabled();
    await personField(page, 'street').fill('2 Jalan Bil');
    await personField(page, 'postcode').fill('50450');
    await expect(personField(page, 'city')).toHaveValue('Kuala Lumpur');
    await expect(button(page, 'State: Kuala Lumpur')).toBeVisible();
    await scan(page, 'billing address');
    await nextButton(page).click();
    await takeSelfie(page, /Somebody else/);
    await retryButton(page).click();
    await takeSelfie(page);

    // This expectation retries until the checkout is there. The customer's record below is read
    // only once, so it must not be read earlier.
    await expect(page.getByTestId('priceBar').filter({ visible: true })).toContainText('RM 26.50');
    expect((await control.customer(BEN)).individual).toMatchObject({
      nationality: 'SGP',
      birthdate: Date.UTC(1988, 2, 25),
      contactMediums: expect.arrayContaining([
        expect.objectContaining({
          type: 'ID_ADDRESS',
          medium: expect.objectContaining({ postCode: '018956', country: 'SGP' }),
        }),
        expect.objectContaining({
          type: 'BILLING_ADDRESS',
          medium: expect.objectContaining({ street1: '2 Jalan Bil', city: 'Kuala Lumpur' }),
        }),
      ]),
    });
  });
});

test('bad input gets its messages, and leaving the form undoes the scan', async ({ page, control, preview }) => {
  const storedName = async () => Object(await preview.state()).customer.data.fullName;
  await page.setViewportSize({ width: 360, height: 640 });
  await reachCheck(page);
  await startCheckButton(page).click();
  await scanDocument(page);
  await personField(page, 'name').fill('BEN EDITED');
  // The app rewrites the Arabic digits, and the next one still goes behind the first.
  await personField(page, 'birthdate').fill('02199');
  // The digits are typed out of order to test the cursor. The field starts with 02199, then 3 and
  // 1 go in front, giving 3102199, and a final 0 at the end makes 31/02/1990. That is a
  // well-formed date that does not exist, so it must be refused below.
  await personField(page, 'birthdate').press('Home');
  await page.keyboard.type('٣1');
  await personField(page, 'birthdate').press('End');
  await page.keyboard.type('٠');
  await expect(personField(page, 'birthdate')).toHaveValue('31/02/1990');
  await personField(page, 'street').fill('#12');
  await personField(page, 'postcode').fill('00999');
  await personField(page, 'state').press('Enter');

  // On this small screen the form is submitted from a field further down, so the message is in the
  // viewport only if the page has moved to it.
  await expect(shown(page, 'Please enter valid birthdate (DD/MM/YYYY)')).toBeInViewport();
  await expect(shown(page, 'This field cannot contain special characters.')).toBeVisible();
  await expect(shown(page, 'Invalid zip code')).toBeVisible();
  await expect(personField(page, 'name')).toHaveValue('BEN EDITED');
  await expect(page.getByRole('textbox', { name: 'ID Number' })).not.toBeEditable();
  expect(await preview.route()).toBe('confirmPersonalInfo');

  await button(page, 'Rescan ID').click();
  await scanButton(page).waitFor();
  // Both ways out of the form, this button and the back key below, must remove the scanned name
  // from the app's state. The next scan then shows the document's own name, not the earlier edit.
  expect(await storedName()).toBeUndefined();
  await scanDocument(page);
  await expect(personField(page, 'name')).toHaveValue('BEN CONTOH');
  await page.goBack();
  await scanButton(page).waitFor();
  expect(await storedName()).toBeUndefined();

  for (const call of ['crop', 'camera.takePicture']) {
    await preview.fail(call);
    // Counted before the scan, so that one more call proves the failing step was really reached
    // and the message does not come from an earlier round.
    const callsBefore = (await preview.calls(call)).length;
    await scanDocument(page);
    await expect.poll(() => preview.calls(call)).toHaveLength(callsBefore + 1);
    await expect(shown(page, 'Failed to take the picture')).toBeVisible();
    await expect(scanButton(page)).toBeEnabled();
  }
  expect(await preview.calls('camera.resumePreview')).toHaveLength(1);
  // Only the two scans that opened the form count. The two tries that failed on the device must
  // send nothing.
  expect(await documentsSent(control)).toBe(2);
});

test.describe('while the platform processes the identity', () => {
  /** Makes the identity check as old as the app's wait is long. */
  const endWait = (preview: PreviewHandle) =>
    preview.dispatch({ type: 'SIGNUP_SET_TIMESTAMP', payload: { timestamp: Date.now() - 90_000 } });

  // The wait uses the platform's clock, so a phone whose clock is an hour fast must wait just as long.
  test.beforeEach(async ({ page, control }) => {
    test.slow();
    await setFast(page, 3600);
    // These 90 seconds belong together with the 90_000 milliseconds in `endWait`; change both or
    // neither.
    await control.answer({ path: 'pelvar_label_', body: { idVerificationProcessTime: '90' }, status: 200, times: 0 });
    await reachCheck(page);
    await passCheck(page);
    await payByNewCard(page);
    await expect(activateButton(page)).toBeDisabled();
    expect(await activationOrders(control)).toEqual([]);
  });

  test('nothing is sent until the button is ready, and then one activation', async ({ page, control, preview }) => {
    const request = shown(page, /Don’t close your app/);
    await expect(request).toBeVisible();
    await scan(page, 'waiting');
    await endWait(preview);
    await expect(page.getByRole('status').filter({ hasText: 'You can go on now.' })).toBeVisible();
    await expect(request).toBeHidden();
    // The second click of the pair must not order a second activation.
    await activateButton(page).dblclick();
    await expect(congratulation(page)).toBeVisible();
    expect(await activationOrders(control)).toHaveLength(1);
  });

  test('the wait goes on after a restart, but no longer than it should when a fast clock is put right', async ({
    page,
    control,
    preview,
  }) => {
    await setFast(page, -3600);
    await openApp(page);
    await resumeButton(page).click();
    await payButton(page).click();
    await expect(activateButton(page)).toBeDisabled();
    expect(await activationOrders(control)).toEqual([]);
    // `Date.now()` runs in the test process here, not on the page with its shifted clock. A start
    // time taken from the phone's fast clock would lie about an hour ahead and fail.
    expect(Object(await preview.state()).signUp.identityTimestamp).toBeLessThan(Date.now());
  });

  test('the back key and a refusal lead to the checkout', async ({ page, control, preview }) => {
    await page.goBack();
    await expect.poll(preview.route).toBe('confirmPlanDuringActivate');
    // Opens the waiting page again by its route, so no second payment is needed.
    await preview.navigate('idVerificationInProgress');
    await endWait(preview);
    // The refusal has to be set up before the click, as it applies to the next order of this
    // category.
    await control.nextOrder({ category: 'SIGNUP', codes: ['EXPIRED_OFFER'] });
    await activateButton(page).click();
    await expect(shown(page, /Your selected plan is no longer available/)).toBeVisible();
    await expect.poll(preview.route).toBe('confirmPlanDuringActivate');
  });

  test('a document that has turned invalid opens the failed verification', async ({ page, control, preview }) => {
    const { individual } = await control.customer(BEN);
    // Only the `characteristics` of the identifications are replaced; the rest of the individual
    // is copied, so the refusal can come from nothing but the invalid status.
    const identifications = individual.identifications.map(known => ({
      ...known,
      characteristics: { status: 'INVALID' },
    }));
    await control.changeCustomer(BEN, { individual: { ...individual, identifications } });
    await endWait(preview);
    await activateButton(page).click();
    await expect.poll(preview.route).toBe('idvVerificationFailed');
    expect(await activationOrders(control)).toEqual([]);
  });
});
