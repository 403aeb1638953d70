import type { Page } from '@playwright/test';

import { expect, holdBack, letTimePass, signIn, signInFromWelcome, signOut, test, type Control } from '../support';
import { pull } from '../support/lines';

const card = (page: Page) => page.getByTestId('status-card');
const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name });
const pageTitle = (page: Page, name: string | RegExp) => page.getByRole('heading', { name, level: 1 });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test.use({ orderDelay: 1500 });

test.describe('the status card', () => {
  interface Case {
    customer: string;
    delivery?: string;
    title: string;
    /** The card's button, and the heading of the page or dialog that it opens. */
    leads?: [string, string | RegExp];
  }

  const cases: Case[] = [
    { customer: 'ben', title: "You don't have an active line yet", leads: ['Activate a SIM', /^Activate/] },
    { customer: 'emir', title: "We're checking your ID", leads: ['Check Status', 'Activation Failed!'] },
    { customer: 'jia', title: 'Your line is suspended', leads: ['Unsuspend Now', 'Are you sure?'] },
    { customer: 'kumar', title: 'Your line is suspended. Contact us to get it back.', leads: ['Contact Us', /^Help/] },
    { customer: 'lina', title: "We're suspending your line" },
    { customer: 'mei', title: 'Your line has been inactive for 15 days', leads: ['Reactivate Now', 'Select a Plan'] },
    { customer: 'nabil', title: 'Your number is on its way to us' },
    { customer: 'omar', title: 'Your SIM is on its way', leads: ['Track SIM Order', 'My SIM Orders'] },
    {
      customer: 'omar',
      delivery: 'CONFIRM_PICKING',
      title: "We've got your order",
      leads: ['My SIM Orders', 'My SIM Orders'],
    },
    {
      customer: 'omar',
      delivery: 'COMPLETED',
      title: 'Your SIM has arrived',
      leads: ['Activate SIM Now', /^Which SIM/],
    },
    { customer: 'omar', delivery: 'CANCELLED', title: 'Your SIM order was cancelled', leads: ['Get Help', /help/i] },
  ];

  for (const { customer, delivery, title, leads } of cases) {
    test(`tells ${customer}: ${title}`, async ({ page, control }) => {
      if (delivery) await control.moveDelivery('D2000151', delivery);
      await signIn(page, customer);
      await expect(card(page).getByRole('heading')).toHaveText(title);
      await expect(card(page).getByRole('button')).toHaveText(leads ? [leads[0]] : []);
      if (!leads) return;

      await card(page).getByRole('button').click();
      await expect(heading(page, leads[1]).first()).toBeVisible();
    });
  }

  test('a number on its way is shown beside a line', async ({ page }) => {
    await signIn(page, 'emir');
    await expect(page.getByTestId('port-in')).toContainText('+60 13 987 6543');
  });

  test('hands the chosen line to the activation', async ({ page, control, preview }) => {
    await control.moveDelivery('D2000151', 'COMPLETED');
    await signIn(page, 'omar');
    await button(page, 'Activate SIM Now').click();
    await page.getByRole('radio', { name: /345 6776/ }).click();
    await button(page, 'Activate').click();

    await expect(pageTitle(page, 'Select SIM Type')).toBeVisible();
    expect(await preview.state()).toMatchObject({
      dashboard: { currentSubscription: '50706' },
      manageLines: { nextAction: 'activeSelectedPlan' },
    });
  });

  test('keeps the page as it is during a refresh', async ({ page, control }) => {
    await signIn(page, 'ben');
    await card(page).waitFor();
    await control.answer({ path: 'resourceDelivery', delay: 60_000 });
    // The client caches deliveries for half a second.
    await letTimePass(page, 1);
    await pull(page);
    await expect(card(page).getByRole('button')).toHaveAttribute('aria-busy', 'true');
    await expect(page.getByTestId('plan-placeholder')).toHaveCount(0);
  });

  test('does not say that there are no lines when they could not be read', async ({ page }) => {
    await page.route('**/private/v1/resource', route => route.fulfill({ status: 500 }));
    await signIn(page, 'jia');
    await expect(card(page).getByRole('heading')).toHaveText('Something Went Wrong');
    await expect(page.getByText('No active line')).toHaveCount(0);
    await page.unroute('**/private/v1/resource');
    await button(page, 'Try again').click();
    await expect(card(page).getByRole('heading')).toHaveText('Your line is suspended');
  });
});

test.describe('resuming a line', () => {
  async function resume(page: Page) {
    await signIn(page, 'jia');
    await button(page, 'Unsuspend Now').click();
    const release = await holdBack(page, /sandBoxUuid/);
    await button(page, 'Unsuspend').click();
    await expect(page.getByRole('dialog', { name: 'Processing your request...' })).toBeVisible();
    release();
  }

  test('says so when it is done, and the dashboard has the plan again', async ({ page, preview }) => {
    await resume(page);
    // Data that the app reads while the order runs must not stay after its end.
    await preview.dispatch({ type: 'FETCH_DASHBOARD_DATA' });
    await expect(page.getByText('Your line is active again.')).toBeVisible();
    await expect(button(page, 'Back to Home')).toBeVisible();
    // The customer can't go back into the finished flow: the back key does the same as the button.
    await page.goBack();

    await expect(heading(page, /Jia/)).toBeVisible();
    await expect(card(page)).toHaveCount(0);
    await expect(page.getByText(/GB/).first()).toBeVisible();
  });

  const PENDING = /We're unsuspending your line/;
  const setbacks: [string, (control: Control) => Promise<unknown>, RegExp][] = [
    ['fails', control => control.nextOrder({ state: 'FAILED' }), /We couldn't unsuspend your line/],
    ['is still running after ten seconds', control => control.nextOrder({ state: 'IN_PROGRESS' }), PENDING],
  ];

  for (const [what, prepare, title] of setbacks) {
    test(`claims no success for an order that ${what}`, async ({ page, control }) => {
      await prepare(control);
      await resume(page);
      await expect(heading(page, title)).toBeVisible({ timeout: 20_000 });
      await expect(page.getByText(/Congratulations|active again/)).toHaveCount(0);
      await expect(page.getByRole('dialog')).toHaveCount(0);
    });
  }

  test('a pull shows the end of an order that the app had stopped waiting for', async ({ page, control }) => {
    await control.nextOrder({ state: 'IN_PROGRESS' });
    await resume(page);
    await button(page, 'Back to Home').click();
    await expect(card(page).getByRole('heading')).toHaveText('Your line is being reactivated');
    await expect(card(page).getByRole('button')).toHaveCount(0);

    const [order] = await control.orders();
    await control.endOrder(String(order?.uuid), 'COMPLETED');
    await expect(async () => {
      await pull(page);
      await expect(card(page)).toHaveCount(0, { timeout: 2000 });
    }).toPass({ timeout: 15_000 });
  });
});

test.describe('the promotion', () => {
  const sheet = (page: Page) => page.getByRole('dialog', { name: 'Something new' });
  const acknowledgement = async (control: Control) =>
    (await control.customer('fara@example.com')).login.customerPreference.characteristics?.ackCny2026;

  test('stays away for good once the customer has asked for it', async ({ page, control, preview }) => {
    await signIn(page, 'fara');
    await sheet(page).getByRole('checkbox', { name: "Don't show again" }).click();
    await button(page, 'Not now').click();
    await expect(sheet(page)).toHaveCount(0);
    await expect.poll(() => acknowledgement(control)).toBe('true');

    await page.reload();
    await expect.poll(async () => JSON.stringify(await preview.state()), { timeout: 20_000 }).toContain('ADD_ON');
    await expect.poll(preview.state).toMatchObject({ loadingStatus: { dashboard: { isLoading: false } } });
    await expect(sheet(page)).toHaveCount(0);
  });

  test('leads to the offers, and comes again at the next visit', async ({ page, control }) => {
    await signIn(page, 'fara');
    await button(page, 'Show offers').click();
    await expect(pageTitle(page, 'Buy More')).toBeVisible();
    await expect(sheet(page)).toHaveCount(0);
    await page.goBack();
    await signOut(page);
    expect(await acknowledgement(control)).toBeUndefined();

    await signInFromWelcome(page, 'fara');
    await expect(sheet(page)).toBeVisible();
  });
});

test('a refresh after a failed usage load offers help, and the one after a good load does not', async ({
  page,
  control,
  preview,
}) => {
  const dialog = page.getByRole('dialog', { name: 'Something Went Wrong' });
  await control.answer({ path: 'networkBucket', status: 500 });
  await signIn(page, 'aina');
  await expect.poll(preview.state).toMatchObject({ usage: { summarizedUsages: { failure: true } } });
  await expect(dialog).toHaveCount(0);

  await pull(page);
  await dialog.getByRole('button', { name: 'Exit' }).click();
  await expect(page.getByText(/70 GB/).first()).toBeVisible();
  await pull(page);
  await expect(dialog).toHaveCount(0);
});

test('a sign-in from an activation asks which SIM it is for', async ({ page, preview }) => {
  await signIn(page, 'omar');
  await card(page).waitFor();
  await preview.dispatch({ type: 'SET_ROADSHOW_ACTIVATION', payload: { status: true } });
  await page.getByRole('radio', { name: 'Activate a New Line' }).click();
  await button(page, 'Activate').click();

  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(await preview.state()).toMatchObject({
    dashboard: { currentSubscription: null, isRoadshowActivation: false },
    manageLines: { nextAction: 'selectSubscription' },
  });
});
