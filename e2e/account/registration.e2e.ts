import {
  codeField,
  congratulation,
  credentialsOf,
  emailField,
  enterMailedCode,
  expect,
  leaveAndReturn,
  letTimePass,
  newcomer,
  nextButton,
  openRegistration,
  openWelcome,
  passwordField,
  signInButton,
  signInLink,
  signOut,
  submitRegistration,
  submitSignIn,
  tab,
  test,
} from '../support';
import { scan } from '../support/scan';

test('a newcomer registers, with every detour, and signs in again', async ({ page, control }) => {
  await openRegistration(page);
  await emailField(page).fill('aina@example.com');
  await passwordField(page).fill('password1');
  await expect(nextButton(page)).toBeDisabled();
  await submitRegistration(page, { ...newcomer, email: 'aina@example.com' });
  await expect(page.getByRole('alert')).toHaveText(/already has an account/);
  await emailField(page).fill('nroa@example.com');
  await expect(page.getByRole('alert')).toBeHidden();

  await submitRegistration(page, { ...newcomer, email: 'nroa@example.com' });
  await expect(codeField(page)).toBeFocused();
  await page.keyboard.type('00000');
  await expect(page.getByRole('button', { name: 'Verify' })).toBeDisabled();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alert')).toHaveText('Please enter a 6 digits code');
  await page.keyboard.type('0');
  await page.getByRole('button', { name: 'Verify' }).click();
  await expect(page.getByRole('alert')).toHaveText(/digits you entered are invalid/);
  await scan(page, 'the code');

  await letTimePass(page, 60);
  await leaveAndReturn(page);
  await expect(codeField(page)).toHaveValue('000000');
  await page.getByRole('link', { name: 'Change Email Address' }).click();
  await expect(emailField(page)).toHaveValue('nroa@example.com');
  await expect(passwordField(page)).toHaveValue(newcomer.password);

  await submitRegistration(page, { ...newcomer, email: `${newcomer.email}\u200b` });
  await expect(page.getByText(/Please wait (60|5\d) seconds/)).toBeVisible();
  await enterMailedCode(page, control);
  await expect(congratulation(page)).toBeVisible();
  await expect(page.getByText('Verify Your Account')).toHaveCount(0);
  await scan(page, 'the welcome');
  const traces = await page.evaluate(() => JSON.stringify([window.preview?.calls, { ...localStorage }]));
  expect(traces).not.toContain(newcomer.password);

  await page.getByRole('button', { name: 'Go to Home' }).click();
  await signOut(page);
  await signInLink(page).click();
  await submitSignIn(page, newcomer);
  await expect(tab(page, 'home')).toBeVisible();
});

test('the next person finds neither the address nor the password that a newcomer has typed', async ({ page }) => {
  await openRegistration(page);
  await submitRegistration(page);
  await codeField(page).waitFor();
  const back = page.getByRole('button', { name: 'Back', exact: true });
  await back.click();
  await expect(passwordField(page)).toHaveValue(newcomer.password);
  await back.click();

  const register = page.getByRole('link', { name: /Register now$/i });
  for (const openSignIn of [false, true]) {
    if (openSignIn) await signInLink(page).click();
    await register.click();
    await expect(emailField(page)).toHaveValue('');
    await expect(passwordField(page)).toHaveValue('');
    await back.click();
  }
});

test('a customer who signs in from the registration comes to the dashboard', async ({ page }) => {
  await openRegistration(page);
  await page.getByRole('link', { name: /^Already have an account/ }).click();
  await submitSignIn(page, credentialsOf('dina'));
  await expect(tab(page, 'home')).toBeVisible();
});

test('a resent code works, and is sent once however often "go" is pressed', async ({ page, control }) => {
  await openWelcome(page);
  await signInLink(page).click();
  await page.getByRole('link', { name: /Don't have an account/ }).click();
  await nextButton(page).waitFor();
  await submitRegistration(page);
  await codeField(page).waitFor();
  await letTimePass(page, 60);
  await page.getByRole('link', { name: 'Resend' }).click();
  await expect(page.getByText(/new validation code/)).toBeVisible();
  await expect(page.getByText(/Please wait (60|5\d) seconds/)).toBeVisible();

  await enterMailedCode(page, control);
  await page.keyboard.press('Enter');
  await expect(congratulation(page)).toBeVisible();
  const orders = await control.requests('productOrder');
  expect(orders.filter(({ method }) => method !== 'GET')).toHaveLength(3);

  await page.evaluate(() => history.back());
  await expect(tab(page, 'home')).toBeVisible();
});

for (const { flow, next } of [
  { flow: 'signUp/createAccountDuringOrderSIM', next: 'deliveryMap' },
  { flow: 'activate/createAccountDuringActivate', next: 'selectSimType' },
]) {
  test(`after ${flow} the form is gone, and "Next" opens ${next}`, async ({ page, control, preview }) => {
    await page.goto(`/#${flow}`);
    await submitRegistration(page);
    await codeField(page).waitFor();
    await scan(page, 'the code');
    await enterMailedCode(page, control);
    await expect(congratulation(page)).toBeVisible();
    await expect(page.locator('input')).toHaveCount(0);
    await scan(page, 'the welcome');

    await nextButton(page).click();
    await expect.poll(preview.route).toBe(next);
  });
}

test('when the login after a registration is refused, the way home leads to the sign-in', async ({ page, control }) => {
  await control.answer({ path: '/login/jwt', status: 401 });
  await openRegistration(page);
  await submitRegistration(page);
  await enterMailedCode(page, control);
  await page.getByRole('button', { name: 'Go to Home' }).click();

  await signInButton(page).waitFor();
  await submitSignIn(page, newcomer);
  await expect(tab(page, 'home')).toBeVisible();
});

test('the password, its strength and "Next" stay in sight when the keyboard takes the room', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await page.goto('/#signUp/createAccount');
  await passwordField(page).fill('kelapa');
  await page.setViewportSize({ width: 360, height: 360 });

  for (const part of [passwordField(page), page.getByText(/^Password strength/), nextButton(page)]) {
    await expect(part).toBeInViewport({ ratio: 0.99 });
  }
});
