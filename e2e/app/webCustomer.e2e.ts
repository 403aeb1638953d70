import type { Page } from '@playwright/test';

import { simCardPicture } from '../../devserver/pictures/simCard';
import { credentialsOf, expect, holdBack, nextButton, signInButton, submitSignIn, tab, test } from '../support';
import { choosePlan, openScan, serialField, takeNumber } from '../support/activation';
import type { SampleCustomer } from '../support/customers';
import { lineButton, lineShown } from '../support/dashboard';
import { paymentRows, receiptValue, statementSheet } from '../support/history';
import { personField, startCheckButton } from '../support/identity';
import { pressByKeyboard } from '../support/keyboard';
import { backHomeButton, confirmButton, dialog } from '../support/lines';
import { readLinks } from '../support/links';
import { answerCardForm, methodRow } from '../support/payments';
import { choosePhoto, sendPhoto } from '../support/photos';
import { changePlanTo, choice, confirmInDialog, paymentsDuring, priceBar } from '../support/plans';
import { buyBooster, confirmDialog, mainButton, offer, topUpOrders } from '../support/topUps';
import { faultyPages } from '../support/walk';
import { REHEARSALS, withWebBuild } from '../support/webBuild';
import { testWaysToSignIn } from '../support/webSignIn';

const NEW_CARD = '896000000000500001';

const HELP_CENTRE_LOGOUT = 'https://desk.example/access/logout';

const site = withWebBuild('devWeb', {
  EXPO_PUBLIC_ZENDESK_LOGOUT_URL: HELP_CENTRE_LOGOUT,
  // Invitations lead to this address.
  EXPO_PUBLIC_DEEPLINK_URL: 'https://app.example',
  // The app signs in with an e-mail address and a password of this form to check a SIM card.
  EXPO_PUBLIC_PLACEHOLDER_MAIL_DOMAIN: 'example.com',
  EXPO_PUBLIC_PLACEHOLDER_PASSWORD: 'Placeholder1',
});

/** Signs in and opens this route, or the dashboard if none is given. */
async function signInFor(page: Page, customer: SampleCustomer, route?: string) {
  await page.goto(route ? `${site.url}/?redirect_to=connected/${route}#login` : site.url);
  await submitSignIn(page, credentialsOf(customer));
}

testWaysToSignIn(site);

test('every page that a link opens in the signed-in area has a way on, and no dead control', async ({ page }) => {
  const paths = (await readLinks(page)).open.filter(path => path.startsWith('connected'));
  test.setTimeout(paths.length * 5000);
  await signInFor(page, 'aina');
  await lineShown(page);
  expect(await faultyPages(page, paths)).toEqual([]);
});

test('"devWeb" has the rehearsals that "prod" must not have', () => {
  expect(site.foundInFiles(REHEARSALS)).toEqual(REHEARSALS);
});

test('Gita reads at once that her SIM has arrived', async ({ page }) => {
  await signInFor(page, 'gita');
  await expect(page.getByTestId('status-card')).toContainText('Your SIM has arrived');
});

test("the help centre's own session ends with Aina's, however that one ends", async ({ page }) => {
  async function openHelpCentre() {
    await tab(page, 'help').click();
    const helpCentre = page.waitForEvent('popup');
    await page.getByRole('link', { name: 'Open the Help Centre' }).click();
    await (await helpCentre).waitForURL(/helpdesk/);
  }

  const logout = () => page.waitForRequest(HELP_CENTRE_LOGOUT);
  await page.route(HELP_CENTRE_LOGOUT, route => route.fulfill());

  await signInFor(page, 'aina');
  await openHelpCentre();
  await Promise.all([logout(), page.reload()]);

  await submitSignIn(page, credentialsOf('aina'));
  await openHelpCentre();
  await site.control.revokeTokens();
  await Promise.all([logout(), tab(page, 'payments').click()]);
});

test('a customer who asks for the deletion of her account learns that it takes a ticket, and with which subject', async ({
  page,
}) => {
  await signInFor(page, 'dina', 'settings');
  await page.getByRole('button', { name: /Delete Account/i }).click();
  await page.getByRole('button', { name: 'Proceed' }).click();
  await page.getByRole('dialog').getByRole('textbox').fill('dina@example.com');
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await expect(page.getByRole('heading', { name: "Your account isn't deleted yet" })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Copy Account deletion request for user:DINAX/ })).toBeVisible();
});

test('a page that the browser has kept while an order ran shows nothing, and starts anew without a question', async ({
  page,
}) => {
  await signInFor(page, 'aina', 'topUp');
  // Wait until the dashboard has finished its reads, which go to the same address.
  await offer(page, /^5 GB/).waitFor();
  await holdBack(page, /private\/v1\/productOrder$/);
  await buyBooster(page);
  const order = page.getByRole('dialog', { name: /^Processing/ });
  await order.waitFor();
  // Without a listener, Playwright answers "Leave".
  page.on('dialog', question => question.dismiss());
  // Firefox and Safari keep such a page. This browser doesn't keep it under the tests.
  const tell = (name: string) =>
    page.evaluate(type => void dispatchEvent(new PageTransitionEvent(type, { persisted: true })), name);
  await tell('pagehide');
  await expect(order).toBeHidden();
  await tell('pageshow');
  await expect(signInButton(page)).toBeVisible();
});

test('a browser without a share sheet copies the invitation, and says so', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.addInitScript(() => Reflect.deleteProperty(Navigator.prototype, 'share'));
  await signInFor(page, 'aina', 'inviteFriend');
  await page.getByRole('button', { name: 'Share' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Share' }).click();
  await expect(page.getByRole('alert')).toHaveText('Copied to clipboard');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toContain('Use my code AINAX1001');
});

test("an iPhone's keyboard moves no field of the sign-in", async ({ page }) => {
  await page.goto(site.url);
  const password = page.getByRole('textbox', { name: 'Password' });
  const place = await password.boundingBox();
  await page.evaluate(async () => {
    // This keyboard covers the page. It changes only the part that the customer sees.
    Object.defineProperty(visualViewport, 'height', { value: 508 });
    visualViewport?.dispatchEvent(new Event('resize'));
    await new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)));
  });
  expect(await password.boundingBox()).toEqual(place);
});

test('a page whose script a release has renamed opens after a reload, which the second try brings', async ({
  page,
}) => {
  await signInFor(page, 'aina', 'settings');
  await page.getByRole('button', { name: 'Security' }).waitFor();
  await page.route('**/_expo/static/js/**', route => route.fulfill({ status: 404 }));
  await page.getByRole('button', { name: 'Security' }).click();
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await tryAgain.click();
  await tryAgain.waitFor();
  await page.unroute('**/_expo/static/js/**');
  await tryAgain.click();
  await submitSignIn(page, credentialsOf('aina'));
  await expect(page.getByRole('textbox', { name: 'Current password' })).toBeVisible();
});

test('a change of plan costs what its page quoted, and the history has it', async ({ page }) => {
  await signInFor(page, 'aina');
  await lineShown(page);
  await changePlanTo(page, 'Light 20GB');
  await choice(page, 'Right now').click();
  await expect(priceBar(page)).toContainText(/RM\s?25/);

  const paid = await paymentsDuring(site.control, 'aina', async () => {
    await confirmInDialog(page);
    await expect(page.getByText('Your plan has been changed')).toBeVisible();
  });
  expect(paid).toEqual([2500]);
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByTestId('yourPlan')).toContainText('20 GB');

  await page.goBack();
  await tab(page, 'payments').click();
  await expect(paymentRows(page).first()).toHaveText(/^Change Plan-RM25/);
});

test('the browser asks before it leaves a purchase that runs, and no longer after it', async ({ page }) => {
  const reload = () => page.evaluate(() => location.reload());
  await signInFor(page, 'aina', 'topUp');
  // Wait until the dashboard has finished its reads, which go to the same address.
  await offer(page, /^5 GB/).waitFor();
  const release = await holdBack(page, /private\/v1\/productOrder$/);
  await buyBooster(page);
  await page.getByRole('dialog', { name: /^Processing/ }).waitFor();
  const asked = page.waitForEvent('dialog');
  // The promise resolves only after the question has been answered.
  const leaving = reload();
  const question = await asked;
  expect(question.type()).toBe('beforeunload');
  await question.dismiss();
  await leaving;

  release();
  await expect(page.getByText('Your booster is active')).toBeVisible({ timeout: 15_000 });
  page.on('dialog', another => another.dismiss());
  await reload();
  await expect(signInButton(page)).toBeVisible();
});

test('each of four boosters names the payer that pays for it', async ({ page }) => {
  test.slow();
  await signInFor(page, 'aina');
  await lineShown(page);
  for (const [payer, pays] of [
    ['points', 'LOYALTY'],
    ['credits', 'WALLET'],
    ['credits', 'WALLET'],
    ['card', 'REF'],
  ] as const) {
    await page.goto(`${site.url}/#connected/topUp`);
    await offer(page, /^5 GB/).click();
    await page.getByRole('button', { name: 'Confirm', exact: true }).click();
    await page.getByRole('button', { name: 'Pay', exact: true }).click();
    await expect(page.getByRole('dialog')).toContainText(payer);
    await confirmDialog(page);
    await expect(page.getByText('Your booster is active')).toBeVisible({ timeout: 15_000 });
    await expect(page.getByText('Your booster is active')).toBeHidden();
    const { paymentRequest } = await site.control.customer('aina@example.com');
    expect(paymentRequest.at(-1)?.externalReference).toContain(pays);
  }
});

test('a booster is paid with a new card after a declined one, once, and the history has it', async ({ page }) => {
  await signInFor(page, 'chen', 'topUp');
  await offer(page, /^5 GB/).click();
  await expect(priceBar(page)).toContainText(/RM\s?12\.72/);
  await mainButton(page).click();
  await page.getByRole('button', { name: 'Pay', exact: true }).click();
  await confirmDialog(page);

  const paid = await paymentsDuring(site.control, 'chen', async () => {
    await expect(page.getByRole('radio')).toHaveText(['Card or PayPal']);
    await methodRow(page, 'card').click();
    await answerCardForm(page, 'Card that the bank declines');
    await page.getByRole('button', { name: 'Try Another Method' }).click();
    await methodRow(page, 'card').click();
    await answerCardForm(page, 'Visa card');
    await expect(page.getByText('Your booster is active')).toBeVisible({ timeout: 15_000 });
  });
  expect(paid).toEqual([1272]);
  expect(await topUpOrders(site.control)).toEqual([['COMPLETED', 'TZDATA_5GB']]);

  await tab(page, 'payments').click();
  await page.getByRole('link', { name: 'Show All' }).click();
  await expect(paymentRows(page).first()).toHaveText(/^Plan Booster-RM12\.72/);
  await paymentRows(page).first().click();
  await expect(receiptValue(page, 'Payment Method')).toHaveText('CREDIT CARD');
});

test('Ben passes the identity check with photos, wherever his passport lies in them', async ({ page }) => {
  await signInFor(page, 'ben', 'activate');
  await page.getByRole('button', { name: 'Get Started' }).click();
  await nextButton(page).click();
  await choosePlan(page);
  await takeNumber(page);
  await startCheckButton(page).click();
  for (const corner of [
    [0, 0],
    [600, 1180],
  ] as const) {
    await sendPhoto(page, 'passport.png', [...corner]);
    await expect(personField(page, 'birthdate')).toHaveValue('25/03/1988');
    if (corner[0] === 0) await page.getByRole('button', { name: 'Rescan ID' }).click();
  }
  await personField(page, 'street').fill('1 Sample Road');
  await personField(page, 'city').fill('Singapore');
  await personField(page, 'postcode').fill('018956');
  await personField(page, 'state').fill('Central');
  await nextButton(page).click();
  await sendPhoto(page, 'same.png', [300, 200]);
  await expect(page.getByTestId('customerBox')).toContainText('K0000000X');
});

test("a SIM card's number is read from a photo of it, wherever and however it lies", async ({ page }) => {
  await page.route(
    ({ origin }) => origin !== site.url,
    route => route.abort(),
  );
  await page.goto(`${site.url}/?redirect_to=activate/selectSimType#login`);
  await submitSignIn(page, credentialsOf('dina'));
  await openScan(page);

  await choosePhoto(page, {});
  await expect(page.getByText("We couldn't read a barcode in this photo.")).toBeVisible();
  await expect(serialField(page)).toHaveValue('');

  await choosePhoto(page, { subject: Buffer.from(await simCardPicture('0042', false)) });
  await expect(page.getByText('Please enter 18 characters')).toBeVisible();
  await expect(serialField(page)).toHaveValue('0042');

  const card = await page.request.get(`${site.url}/samples/sim/${NEW_CARD}`);
  await choosePhoto(page, { subject: await card.body(), corner: [1900, 1400], turn: 20, size: [4032, 3024] });
  await expect(page.getByRole('radio', { name: /Light 20GB/ })).toBeVisible();
  expect(JSON.stringify(await site.control.orders())).toContain(NEW_CARD);
});

test.describe('at 200 % zoom', () => {
  // The window of a laptop of 1280 × 800.
  test.use({ viewport: { width: 640, height: 400 } });

  test('Aina buys, suspends, resumes and gets her statement with the keyboard alone', async ({ page }) => {
    test.slow();
    const { email, password } = credentialsOf('aina');
    const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
    await page.goto(`${site.url}/#connected/topUp`);
    await pressByKeyboard(page.getByRole('textbox', { name: 'Email address' }), 'Home');
    await page.keyboard.type(email);
    await expect(page.getByRole('textbox', { name: 'Password' })).toBeInViewport({ ratio: 1 });
    await pressByKeyboard(page.getByRole('textbox', { name: 'Password' }), 'Home');
    await page.keyboard.type(`${password}\n`);

    await pressByKeyboard(offer(page, /^5 GB/), 'Space');
    await pressByKeyboard(button('Confirm'));
    await expect(page.getByRole('heading', { name: 'Buy More' }).last()).toBeFocused();
    await pressByKeyboard(button('Pay'));
    await pressByKeyboard(confirmButton(page));
    await expect(page.getByText('Your booster is active')).toBeVisible();

    await pressByKeyboard(lineButton(page).last());
    await pressByKeyboard(button('Options for Mine'));
    await pressByKeyboard(dialog(page).getByRole('button', { name: /^Suspend/ }));
    await pressByKeyboard(button(/^Suspend \+6/));
    await pressByKeyboard(confirmButton(page));
    await expect(page.getByText('Your line is now suspended')).toBeVisible();
    await pressByKeyboard(backHomeButton(page));

    await pressByKeyboard(button('Unsuspend Now'));
    await pressByKeyboard(confirmButton(page));
    await expect(page.getByText('Your line is active again.')).toBeVisible();
    await pressByKeyboard(backHomeButton(page));

    await pressByKeyboard(tab(page, 'payments'));
    await pressByKeyboard(page.getByRole('link', { name: 'Show All' }));
    await pressByKeyboard(button('Email my statement'));
    await pressByKeyboard(statementSheet(page).getByRole('button', { name: 'Email my statement' }));
    await pressByKeyboard(button('Send'));
    await expect(page.getByText('e-Statement sent!')).toBeVisible();
  });
});
