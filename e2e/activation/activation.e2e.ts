/*
 * Plays whole SIM and eSIM activations, from the way in through plan, number and checkout to the
 * result on the dashboard. The helpers take the page from step to step, while control sets the
 * platform's answers and reads back orders, payments and mails, and preview does the same for the
 * device. An answer has to be set before the step that triggers it. Tests that wait for an order's
 * slow end install the page's clock early and then let passTimeUntil move it.
 */
import type { Page } from '@playwright/test';

import {
  congratulation,
  credentialsOf,
  enterMailedCode,
  expect,
  loseNext,
  nextButton,
  openApp,
  openWelcome,
  signIn,
  submitRegistration,
  submitSignIn,
  tab,
  test,
  type Control,
} from '../support';
import {
  activationOrders,
  answerPanel,
  checkButton,
  choosePlan,
  getStartedButton,
  holdSample,
  homeButton,
  installButton,
  numberSearch,
  openScan,
  payButton,
  reachCheckout,
  serialField,
  startActivation,
  takeESim,
  takeNewLine,
  takeNumber,
  wheel,
} from '../support/activation';
import { passTimeUntil, stopTheClock } from '../support/clock';
import { lineButton } from '../support/dashboard';
import { watchHeadings } from '../support/headings';
import { holdBack } from '../support/holdBack';
import { scan } from '../support/scan';
import { pickVoucher } from '../support/vouchers';

const DINA = 'dina@example.com';
/**
 * Describes the request that creates an order, for loseNext to pick out.
 */
const ORDER = { method: 'POST', path: '/private/v1/productOrder' };

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name, exact: true });
/**
 * The same text may also stand in a page that is mounted but hidden, so only visible matches
 * count.
 */
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });
const chosenNumber = (page: Page) => wheel(page).getByRole('radio', { checked: true });
const bill = (page: Page) => page.getByTestId('customerBox');
const priceBar = (page: Page) => page.getByTestId('priceBar').filter({ visible: true });
/**
 * Each order is turned into one JSON text, so a test can look for a serial number or product code
 * without knowing where in the order it stands.
 */
const sentTexts = async (control: Control) =>
  (await activationOrders(control)).map(({ order }) => JSON.stringify(order));

test('an eSIM, from the welcome page to its line on the dashboard', async ({ page, control, preview }) => {
  // The clock is installed before the app loads, so that the timers the app starts later are under
  // the test's control.
  await page.clock.install();
  await openWelcome(page);
  await button(page, 'Activate a SIM').click();
  await getStartedButton(page).waitFor();
  await scan(page, 'introduction');
  await getStartedButton(page).click();

  await expect(nextButton(page)).toBeDisabled();
  // The place of the checkbox is measured before and after the check: the message that appears
  // must not push it down under the customer's finger.
  const boxBefore = await page.getByRole('checkbox').boundingBox();
  await checkButton(page).click();
  await expect(shown(page, 'Great News!')).toBeVisible();
  expect((await page.getByRole('checkbox').boundingBox())?.y).toBe(boxBefore?.y);
  await scan(page, 'compatibility');
  await nextButton(page).click();

  await submitSignIn(page, { email: DINA, password: 'not her password' });
  await expect(page.getByRole('alert')).toBeVisible();
  await submitSignIn(page, credentialsOf('dina'));
  await choosePlan(page);
  await expect(chosenNumber(page)).toHaveText('012-888-1014');
  await scan(page, 'numbers');
  await nextButton(page).click();

  // The plan costs RM 25.00 and the eSIM RM 5.30, together RM 30.30. The payment request below
  // counts in sen, so the same sum is 3030 there.
  await expect(priceBar(page)).toContainText(/RM\s?25\/monthTo pay nowRM\s?30\.30/);
  await expect(page.getByTestId('planSummary')).toContainText(/eSIMRM5\.30.*SubtotalRM30\.30/);
  await expect(bill(page)).toContainText('+60 12 888 1014');
  // A trial click waits until payment is possible without paying, so the scan sees the finished
  // page and no order is sent yet.
  await payButton(page).click({ trial: true });
  await scan(page, 'checkout');
  await payButton(page).click();

  await expect(heading(page, 'Just one more step!')).toBeVisible();
  await scan(page, 'the question to install');
  // Whatever follows the first order lands in others, which must be empty: one payment sends one
  // order.
  const [sent, ...others] = await sentTexts(control);
  expect(others).toEqual([]);
  for (const part of ['896000000000009001', '61003', 'OZDATA20GB']) expect(sent).toContain(part);
  expect((await control.customer(DINA)).paymentRequest).toMatchObject([{ amount: 3030 }]);
  // The parts are divided by dollar signs. The last one, SAMPLE-1, is the matchingId handed to the
  // device, while the whole text is the confirmationCode.
  const code = 'LPA:1$smdp.example.com$SAMPLE-1';
  expect(await control.mails(DINA)).toMatchObject([{ kind: 'eSim', code }]);

  // The back key must not lead from the question to the paid checkout: the install button is still
  // there to be pressed.
  await page.goBack();
  await installButton(page).click();
  await answerPanel(page, 'Phone permission', 'Allow');
  await answerPanel(page, 'Add eSIM', 'Add');
  await passTimeUntil(page, heading(page, 'eSIM Activation Successful!'));
  expect(await preview.calls('eSim.install')).toMatchObject([[{ confirmationCode: code, matchingId: 'SAMPLE-1' }]]);
  // The code entitles its holder to the eSIM, so no part of it may reach the analytics.
  expect(JSON.stringify(await preview.calls('analytics.logEvent'))).not.toContain('SAMPLE-1');

  await homeButton(page).click();
  await expect(lineButton(page)).toContainText(/888.?1014/);
});

test.describe('other endings of the installation', () => {
  test('without the permission nothing happens, and "Other device" points to the mail', async ({ page, preview }) => {
    await reachCheckout(page);
    await payButton(page).click();
    await installButton(page).click();
    await answerPanel(page, 'Phone permission', "Don't allow");
    await button(page, 'Other device').click();

    await expect(heading(page, "Let's link your device!")).toBeVisible();
    await scan(page, 'the result');
    await expect(button(page, 'Get Help')).toBeVisible();
    // The refused permission stops the installation before the device is asked to install
    // anything.
    expect(await preview.calls('eSim.install')).toEqual([]);
  });

  test('iOS asks for no permission, and a refused dialog ends on the failure', async ({ page, preview }) => {
    await reachCheckout(page, { path: '/ios' });
    await payButton(page).click();
    await installButton(page).click();
    await answerPanel(page, 'Add eSIM', 'Cancel');

    await expect(heading(page, /eSIM activation on this device was unsuccessful/)).toBeVisible();
    await expect(shown(page, /QR code has been sent to your email/)).toBeVisible();
    expect(await preview.calls('eSim.requestPermission')).toEqual([]);
  });

  test('a phone without eSIM buys one for another device', async ({ page, preview }) => {
    // The answer is set before the app opens, so that the app finds it whenever it asks.
    await preview.answer('eSim.isSupported', false);
    await openApp(page, '/#activate/eSIMCompatibility');
    await checkButton(page).click();
    await button(page, 'Google').click();
    await expect(shown(page, /Pixel Fold/)).toBeVisible();
    // Looking at the list of devices is not enough. Next stays closed until the customer ticks the
    // box herself.
    await expect(nextButton(page)).toBeDisabled();
    await scan(page, 'the list of devices');
    await page.getByRole('checkbox').click();
    await nextButton(page).click();

    await submitSignIn(page, credentialsOf('dina'));
    // After the sign-in, the way back leads past the sign-in page.
    await expect.poll(preview.route).toBe('recommendedPlanDuringActivate');
    await page.goBack();
    // The tick outlasts the sign-in and the way back, and Next then goes straight to the plans
    // without asking for the password again.
    await expect(page.getByRole('checkbox')).toBeChecked();
    await nextButton(page).click();

    await choosePlan(page);
    await takeNumber(page);
    await payButton(page).click();
    await expect(heading(page, "Let's link your device!")).toBeVisible();
    await expect(installButton(page)).toHaveCount(0);
  });
});

test('a SIM card: refusals are shown under the field, and a new card is activated', async ({ page, control }) => {
  // Counts all orders, including those held for a check only, so a zero shows that a number of the
  // wrong length never left the app.
  const checks = async () => (await control.orders()).length;
  await signIn(page, 'dina', '/#activate/selectSimType');
  await openScan(page);
  await scan(page, 'scanner');

  await serialField(page).fill('89600000000000000');
  await serialField(page).press('Enter');
  await expect(shown(page, 'Please enter 18 characters')).toBeVisible();
  expect(await checks()).toBe(0);

  await holdSample(page, /in use/);
  await expect(shown(page, 'This SIM card is already activated')).toBeVisible();
  await holdSample(page, /A new SIM card/);
  await expect(serialField(page)).toHaveValue('896000000000000001');

  // This number has the right length, so the platform has to be asked before it can be refused.
  await serialField(page).fill('123456789012345678');
  await nextButton(page).click();
  await expect(shown(page, 'This SIM number does not exist')).toBeVisible();

  await serialField(page).fill('896000000000500001');
  // Only the next request gets lost. The number stays in the field, and a second press of Next is
  // enough to go on.
  await loseNext(page, { method: 'POST', path: '/productOrder' });
  await nextButton(page).click();
  await expect(shown(page, /connection|network/i)).toBeVisible();
  await nextButton(page).click();

  await choosePlan(page);
  await takeNumber(page);
  await expect(bill(page)).toContainText('Physical SIM');
  await payButton(page).click();
  await expect(congratulation(page)).toBeVisible();
  // The whole list is compared, so the lost and repeated check must not have left a second
  // activation order behind.
  expect(await sentTexts(control)).toEqual([expect.stringContaining('896000000000500001')]);
  // A SIM card adds nothing to the plan's RM 25.00, unlike the eSIM with its RM 5.30.
  expect((await control.customer(DINA)).paymentRequest).toMatchObject([{ amount: 2500 }]);
  expect(await (await page.request.get('/samples')).text()).toContain('896000000000500002');
});

test('a refused camera offers the settings', async ({ page, preview }) => {
  await preview.answer('camera.start', false);
  await openApp(page, '/#activate/simCardScan');
  await button(page, 'Open Settings').click();
  expect(await preview.calls('camera.openSettings')).toHaveLength(1);
  // Without the camera the serial number can still be typed.
  await expect(serialField(page)).toBeEditable();
});

test.describe('a customer with an ordered line', () => {
  // Without a line the name matches any radio button, and first() takes the top one in the dialog.
  // The SIM is a card unless the caller asks for an eSIM.
  async function activateFor(page: Page, customer: string, line?: RegExp, sim: 'card' | 'eSim' = 'card') {
    await startActivation(page, customer, { sim });
    await page.getByRole('dialog').getByRole('radio', { name: line }).first().click();
    await button(page, 'Activate').click();
  }

  test('Gita activates her line, and gets no second one', async ({ page, control }) => {
    const lines = async () =>
      (await control.customer('gita@example.com')).product.filter(({ name }) => name === 'SPELVAR');
    await activateFor(page, 'gita', /6741/);
    await expect(priceBar(page)).toContainText('RM 35');
    await payButton(page).click();
    await expect(congratulation(page)).toBeVisible();
    // toMatchObject also compares the length of a list: one line became active, the other is
    // untouched and no third was added.
    expect(await lines()).toMatchObject([{ status: 'ACTIVE' }, { status: 'CREATED' }]);
  });

  test('Gita takes a new line, though her lines are loaded again on the way', async ({ page, control, preview }) => {
    await activateFor(page, 'gita', /Activate a New Line/);
    await choosePlan(page);
    // Loading the lines again must not put one of Gita's ordered lines in place of the new one.
    // Both therefore stay CREATED, and a third, ACTIVE line joins them.
    await preview.dispatch({ type: 'FETCH_DASHBOARD_DATA' });
    await takeNumber(page);
    await payButton(page).click();
    await expect(congratulation(page)).toBeVisible();

    const { product } = await control.customer('gita@example.com');
    const states = product.filter(({ name }) => name === 'SPELVAR').map(({ status }) => status);
    expect(states).toEqual(['CREATED', 'CREATED', 'ACTIVE']);
  });

  for (const [sim, title] of [
    ['card', 'Thank you!'],
    ['eSim', 'Thank you for porting in!'],
  ] as const) {
    test(`Hana brings her number along: there is no ${sim} to install before it has arrived`, async ({
      page,
      control,
    }) => {
      await page.clock.install();
      await activateFor(page, 'hana', undefined, sim);
      await expect(bill(page)).toContainText('Mobile port-in requested.');
      // Set before the payment, this keeps the order open. With the number still on its way, even
      // the eSIM customer gets a way home and no install button.
      await control.nextOrder({ state: 'IN_PROGRESS' });
      await payButton(page).click();
      await passTimeUntil(page, heading(page, title));
      await expect(homeButton(page)).toBeVisible();
      await expect(installButton(page)).toHaveCount(0);
    });
  }

  test('Hana is asked whether to install her eSIM once her number is there', async ({ page }) => {
    await activateFor(page, 'hana', undefined, 'eSim');
    // No state was set for this order, unlike in the test above, so it completes and the question
    // to install follows.
    await payButton(page).click();
    await expect(heading(page, 'Just one more step!')).toBeVisible();
    await expect(installButton(page)).toBeVisible();
  });

  test("Aina's retired option gives way to its successor, and her voucher is only checked", async ({
    page,
    control,
  }) => {
    await activateFor(page, 'aina');
    // The 5G pass adds 25 GB to the plan's 40.
    await expect(page.getByTestId('planSummary')).toContainText('65 GB');
    await payButton(page).click({ trial: true });
    await pickVoucher(page, 'HORSE2026');
    await expect(priceBar(page)).toContainText('RM 27');
    await payButton(page).click({ trial: true });

    // Picking a voucher sends an order that is only held, to have the price checked.
    // activationOrders leaves held orders out, so its list is still empty until the customer pays.
    const [check] = await control.orders();
    expect(check).toMatchObject({ held: true, order: { state: 'HELD' } });
    expect(await activationOrders(control)).toEqual([]);

    await payButton(page).click();
    await expect(congratulation(page)).toBeVisible();
    const [sent] = await sentTexts(control);
    expect(sent).toContain('HORSE2026');
    expect(sent).toContain('OZDATA40GB');
  });

  test("Emir's identity was refused", async ({ page }) => {
    await activateFor(page, 'emir');
    await expect(heading(page, 'Oops, there was an issue with verifying your ID')).toBeVisible();
    await scan(page, 'identity refused');
  });
});

/**
 * Starts in the middle of the activation, at its sign-in page, so no SIM step has come before.
 */
async function signInByLink(page: Page) {
  await openApp(page, '/#activate/authDuringActivate');
  await submitSignIn(page, credentialsOf('gita'));
}

for (const [link, open] of [
  ['to the SIM step', (page: Page) => signIn(page, 'gita', '/#activate/selectSimType')],
  ['to the sign-in', signInByLink],
] as const) {
  test(`an activation from a link ${link} may be for an ordered line, with its number and plan`, async ({ page }) => {
    await open(page);
    await openScan(page);
    await holdSample(page, /A new SIM card/);
    await expect(heading(page, 'Select a Line')).toBeVisible();
    // Next is pressed without touching the list, so a line is already selected there. Its number
    // and its price of RM 35 must reach the checkout without a choice of plan or number.
    await nextButton(page).click();
    await expect(bill(page)).toContainText('+60 12 345 6741');
    await expect(priceBar(page)).toContainText('RM 35');
    await payButton(page).click({ trial: true });
  });
}

/**
 * Expects the sign-in page to be open. The mailed code can be entered only after the form was
 * sent, since control reads it from the mail that the form causes.
 */
async function register(page: Page, control: Control) {
  await page.getByRole('link', { name: /Don't have an account/ }).click();
  await nextButton(page).waitFor();
  await submitRegistration(page);
  await enterMailedCode(page, control);
  await congratulation(page).waitFor();
  await nextButton(page).click();
}

for (const [way, getIn] of [
  ['signs in', (page: Page) => submitSignIn(page, credentialsOf('dina'))],
  ['registers', register],
] as const) {
  test(`a customer who ${way} during an activation goes back past the finished pages, and then home`, async ({
    page,
    control,
    preview,
  }) => {
    await openWelcome(page);
    await button(page, 'Activate a SIM').click();
    await takeESim(page);
    await getIn(page, control);
    // The routes stand in the order in which going back meets them. Neither the sign-in nor the
    // registration may appear among them, and the third step back leaves the activation for the
    // dashboard. Each route is awaited first, because a second goBack during a page change could
    // skip one.
    for (const route of ['recommendedPlanDuringActivate', 'eSIMCompatibility', 'requiredToActivateSim']) {
      await expect.poll(preview.route).toBe(route);
      await page.goBack();
    }
    await expect(tab(page, 'home')).toBeVisible();
    expect(await preview.state()).toMatchObject({ auth: { token: expect.any(String) } });
  });
}

test('a customer who turns back from a new line finds a line on the dashboard', async ({ page, preview }) => {
  await signIn(page, 'aina');
  // Waits until a line is selected on the dashboard, so that the null further down comes from
  // choosing a new line and not from a dashboard that is still empty.
  await lineButton(page).waitFor();
  await preview.navigate('activate');
  await takeESim(page);
  await takeNewLine(page);
  await page.getByRole('radio', { name: /Light 20GB/ }).waitFor();
  expect(await preview.state()).toMatchObject({ dashboard: { currentSubscription: null } });

  // Leaving the activation has to select a line again; with null the dashboard would have none to
  // show.
  await preview.navigate('connected');
  await expect(tab(page, 'home')).toBeVisible();
  await expect.poll(preview.state).toMatchObject({ dashboard: { currentSubscription: expect.any(String) } });
});

test('numbers are searched, rolled and picked, and one is taken at the last moment', async ({ page, control }) => {
  const searches = async () => (await control.requests('like')).length;
  await startActivation(page, 'dina', { sim: 'card' });
  // Set before the plan is chosen, because the next page asks for numbers as soon as it opens.
  await control.answer({ path: 'name/msisdn', status: 500 });
  await choosePlan(page);
  await expect(shown(page, /^We couldn't load this/)).toBeVisible();
  await button(page, 'Refresh').click();
  await wheel(page).waitFor();

  await numberSearch(page).fill('50');
  await numberSearch(page).press('Enter');
  await expect(shown(page, 'You must choose between 3 and 4 numbers')).toBeVisible();
  // With two digits in the field, Next must neither leave the page nor send a search, although a
  // number is selected in the wheel.
  await nextButton(page).click();
  await expect(wheel(page)).toBeVisible();
  expect(await searches()).toBe(0);

  // The space at the end is ignored, and the search starts without Enter.
  await numberSearch(page).fill('5000 ');
  await expect(wheel(page).getByRole('radio')).toHaveText(Array.from({ length: 4 }, () => /^011-5000-\d{4}$/));
  await numberSearch(page).fill('999');
  await expect(heading(page, 'No Numbers Found')).toBeVisible();
  await button(page, 'Refresh').click();

  await expect(chosenNumber(page)).toHaveText('012-888-1014');
  await wheel(page).hover();
  // The numbers of the wheel are seven apart. A turn of 110 pixels moves it two rows, from 1014 to
  // 1028, and each ArrowUp then goes back one row, down to 1007.
  await page.mouse.wheel(0, 110);
  await expect(chosenNumber(page)).toHaveText('012-888-1028');
  await chosenNumber(page).focus();
  for (const number of ['1021', '1014', '1007']) {
    await page.keyboard.press('ArrowUp');
    await expect(chosenNumber(page)).toContainText(number);
  }
  await nextButton(page).click();
  await payButton(page).click();

  // The number 1007 is refused only at the payment. The customer is taken back to the wheel, picks
  // 1014 and pays again.
  await expect(shown(page, /no longer available/)).toBeVisible();
  await wheel(page).getByRole('radio', { name: /1014/ }).click();
  await nextButton(page).click();
  await expect(bill(page)).toContainText('1014');
  await payButton(page).click();
  await expect(congratulation(page)).toBeVisible();
});

test('however a browser scrolls the wheel of numbers, the one between the lines is chosen', async ({ page }) => {
  const row = (number: string) => wheel(page).getByRole('radio', { name: number });
  const scroller = wheel(page).locator('> div').first();
  const scrollTo = (top: number) => scroller.evaluate((element, to) => (element.scrollTop = to), top);
  // Looks up the element drawn in the middle of the wheel and accepts it only if it lies in a
  // checked row. This way the picture and the selection have to agree. It is polled because the
  // wheel may still be rolling.
  const expectChosen = (number: string) =>
    expect
      .poll(() =>
        wheel(page).evaluate(box => {
          const { x, y, width, height } = box.getBoundingClientRect();
          const middle = document.elementFromPoint(x + width / 2, y + height / 2);
          return middle?.closest('[aria-checked=true]')?.textContent?.slice(-4);
        }),
      )
      .toBe(number);

  await startActivation(page, 'dina', { sim: 'card' });
  await choosePlan(page);
  await expectChosen('1014');
  // Each row starts where the one before it ended. PageDown and PageUp move three rows, as from
  // 1014 to 1035, while End and Home go to 1063 and 1000. Space takes the row that has the focus,
  // here 1007, and ArrowDown on the scroller moves on to 1014.
  for (const [place, key, number] of [
    [row('1014'), 'PageDown', '1035'],
    [row('1035'), 'End', '1063'],
    [row('1063'), 'PageUp', '1042'],
    [row('1042'), 'Home', '1000'],
    [row('1007'), 'Space', '1007'],
    // In Firefox, the customer's Tab key also stops here.
    [scroller, 'ArrowDown', '1014'],
  ] as const) {
    await place.press(key);
    await expectChosen(number);
  }

  await row('1014').hover();
  await page.mouse.down();
  await row('1021').hover();
  // Dragging from one row to another must not mark their text. The mouse button stays down during
  // the scrolling that follows.
  expect(await page.evaluate(() => String(getSelection()))).toBe('');
  // In Safari, the customer scrolls the wheel nevertheless.
  await scrollTo(300);
  await expectChosen('1035');
  await page.mouse.up();

  // On Windows, the customer now scrolls the wheel by moving the mouse, as long as she likes.
  await wheel(page).click({ button: 'middle' });
  // With the clock installed, a second can pass between two scrolls without waiting. The wheel
  // must keep its number during that time and still follow the next scroll: 300 pixels reach 1035,
  // the fifth row after 1000, and 60 reach 1007, the first.
  await page.clock.install();
  for (const [top, number] of [
    [300, '1035'],
    [60, '1007'],
  ] as const) {
    await scrollTo(top);
    await expectChosen(number);
    await page.clock.runFor(1000);
  }
  await nextButton(page).click();
  await expect(bill(page)).toContainText('1007');
});

test('"Next" right after typing digits searches them, and takes no number that the wheel still shows', async ({
  page,
}) => {
  await startActivation(page, 'dina', { sim: 'card' });
  await choosePlan(page);
  await wheel(page).waitFor();
  await page.clock.install();
  // With the clock stopped, no delayed search can start by itself after the typing. Next has to
  // start it, and must not take 1014, which is still selected.
  await stopTheClock(page);
  await numberSearch(page).fill('1035');
  await nextButton(page).click();
  await expect(wheel(page).getByRole('radio')).toHaveText(['012-888-1035']);
  await page.clock.resume();

  await button(page, 'Show Other Numbers').click();
  // Showing other numbers also empties the search field, so the digits and the list can't
  // contradict each other.
  await expect(numberSearch(page)).toHaveValue('');
  await expect(chosenNumber(page)).toHaveText('012-888-1014');
});

test.describe('endings', () => {
  const PENDING = 'Activation in progress, please come back later';
  // The last entry has no state because its order can't be read at all. To the customer it must
  // look just like one still in progress, since neither success nor failure is known.
  const endings = [
    { name: 'fails', state: 'FAILED', title: /activation process was unsuccessful/, header: 'Activation Failed!' },
    { name: 'stays in progress', state: 'IN_PROGRESS', title: PENDING, header: 'Almost there...' },
    { name: "can't be read", state: undefined, title: PENDING, header: 'Almost there...' },
  ] as const;

  for (const { name, state, title, header } of endings) {
    test(`an order that ${name} is never shown as a success`, async ({ page, control, preview }) => {
      await page.clock.install();
      await reachCheckout(page, { sim: 'card' });
      if (state) await control.nextOrder({ state });
      else await control.answer({ path: '/sandBoxUuid/', status: 500, times: 0 });
      // Watching starts before the payment, so a heading that shows only for a moment is caught
      // too. "Failed" is allowed only where the order really failed.
      const headings = await watchHeadings(page);
      await payButton(page).click();

      await passTimeUntil(page, heading(page, title));
      await expect(heading(page, header)).toBeVisible();
      expect(headings()).not.toMatch(state === 'FAILED' ? /Congrat|Successful/ : /Congrat|Successful|Failed/);
      // Back from a result leads home and not to the checkout, where the customer could order
      // again.
      await page.goBack();
      await expect.poll(preview.route).toBe('home');
    });
  }

  test('an eSIM that was taken meanwhile is replaced once', async ({ page, control }) => {
    await reachCheckout(page);
    // Three orders in a row are refused. The first press sends one and a replacement, both in
    // vain, which makes two. The second press sends the third, refused again, and its replacement
    // succeeds as the fourth.
    await control.nextOrder({ codes: ['ESIM_NOT_AVAILABLE'], times: 3 });
    await payButton(page).click();
    await expect(shown(page, /An error occurred/)).toBeVisible();
    expect(await activationOrders(control)).toHaveLength(2);

    await payButton(page).click();
    await expect(installButton(page)).toBeVisible();
    expect(await activationOrders(control)).toHaveLength(4);
  });
});

/** Keeps pressing the back key, faster than a customer could, until the returned function is called. */
async function keepPressingBack(page: Page) {
  // The timer lives in the page, so only its number comes back to the test, and stopping it takes
  // another call into the page. Without a delay it fires as often as the browser allows.
  const timer = await page.evaluate(() => Number(setInterval(() => window.preview?.emit?.backKey?.())));
  return () => page.evaluate(id => clearInterval(id), timer);
}

test('a lost connection loses nothing, a double press orders once, and no way back leaves the order', async ({
  page,
  control,
}) => {
  await reachCheckout(page, { sim: 'card' });
  // The bill is kept as text, to show that the failed payment changed nothing in it.
  const before = await bill(page).innerText();
  await loseNext(page, ORDER);
  await payButton(page).click();
  await expect(shown(page, /connection|network/i)).toBeVisible();
  expect(await bill(page).innerText()).toBe(before);

  const orders = /private\/v1\/productOrder$/;
  // Playwright asks the route added last first. The one below therefore lets GET requests through
  // and hands the rest on to this one, which holds them until release is called. Added the other
  // way round, the search for the lost order would be held as well.
  const release = await holdBack(page, orders);
  // The app looks for the lost order in the list of orders before it sends the next one.
  await page.route(orders, route => (route.request().method() === 'GET' ? route.continue() : route.fallback()));
  await control.nextOrder({ state: 'IN_PROGRESS' });
  await payButton(page).dblclick();
  await expect(page.getByRole('dialog', { name: 'Processing your request...' })).toBeVisible();
  // The pressing begins while the order is held back and ends only on the progress page, so it
  // covers the change between the two.
  const stopPressing = await keepPressingBack(page);
  release();
  await expect(heading(page, 'Activation in progress...')).toBeVisible();
  await stopPressing();
  await page.goBack();
  const [order] = await activationOrders(control);
  await control.endOrder(order?.uuid ?? '', 'COMPLETED');
  await expect(congratulation(page)).toBeVisible();
  // The lost request, its repetition and the double press together leave a single order.
  expect(await activationOrders(control)).toHaveLength(1);
});

test('another plan at the checkout takes its own bonuses into the order', async ({ page, control }) => {
  await startActivation(page, 'dina', { sim: 'card' });
  await choosePlan(page, /Everyday/);
  await takeNumber(page);
  await expect(shown(page, 'Extra 5GB').first()).toBeVisible();
  await button(page, 'Change my plan').click();
  await page.getByRole('radio', { name: /Light 20GB/ }).waitFor();
  await scan(page, 'another plan');
  // Choosing the other plan leads straight back to the checkout. The number taken before is kept,
  // so takeNumber is not called again.
  await choosePlan(page);

  await expect(priceBar(page)).toContainText('RM 25');
  // The bonus belonged to the Everyday plan and must go with it.
  await expect(shown(page, 'Extra 5GB')).toHaveCount(0);
  await payButton(page).click();
  await expect(congratulation(page)).toBeVisible();
  expect((await control.customer(DINA)).paymentRequest).toMatchObject([{ amount: 2500 }]);
});

test('links open neither checkout nor result page, and a checkout without a SIM orders nothing', async ({
  page,
  control,
  preview,
}) => {
  await signIn(page, 'dina');
  await preview.navigate('activate', { screen: 'confirmPlanDuringActivate' });
  await expect(payButton(page)).toHaveText('Proceed to payment');
  await expect(payButton(page)).toBeDisabled();
  // Sends the order's action directly, past the disabled button. The code behind it has to refuse
  // an activation without a SIM as well.
  await preview.dispatch({ type: 'SIGNUP_ACTIVATE_SIM' });
  await expect(shown(page, /An error occurred/)).toBeVisible();
  expect(await activationOrders(control)).toEqual([]);

  for (const route of ['confirmPlanDuringActivate', 'congrats', 'eSimInstall']) {
    await openApp(page, `/#activate/${route}`);
    // Either page is a fair place to end up; what matters is that the link doesn't stay on the
    // checkout or on a result.
    await expect.poll(preview.route).toMatch(/home|requiredToActivateSim/);
  }
});
