import AxeBuilder from '@axe-core/playwright';
import type { Page } from '@playwright/test';

import { expect, letTimePass, signIn, test } from '../support';
import { allowance, lineButton, rankFirst } from '../support/dashboard';
import { pull } from '../support/lines';

const AINAS_UNLIMITED_LINE = '01123456702';

const rowsOf = (page: Page, list: string) => page.getByRole('list', { name: list }).getByRole('listitem');

test('each allowance of a line is shown once, in its own card', async ({ page }) => {
  await signIn(page, 'aina');

  await expect(rowsOf(page, 'My Usage')).toHaveText([
    /^Data52 \/ 70 GB left18 GB used$/,
    /^Voice70 \/ 100 mins left30 mins used$/,
    /^SMS7 \/ 10 SMS left3 SMS used$/,
    /^Facebook9 \/ 10 GB left1 GB used$/,
  ]);
  await expect(rowsOf(page, 'Power Pass')).toHaveText([
    /^Birthday Reward1 \/ 2 GB leftexpires in \d days$/,
    /^Power Pass 200\sGB150 \/ 200 GB leftexpires in .*(mins?|hour)$/,
    'Buy Power Pass',
  ]);
  await expect(rowsOf(page, 'Daily Booster')).toHaveText([/^YouTube 5 GB4 \/ 5 GB leftexpires/]);
  await expect(rowsOf(page, 'Roaming')).toHaveText([
    /^Roaming Zone B3 \/ 5 GB leftexpires in \d days$/,
    /^Roam Like Home Zone ANot started/,
    /^Roaming Zone ANot started/,
  ]);
  await expect(page.getByRole('listitem')).toHaveCount(11);
  await expect(page.getByRole('progressbar', { name: 'Voice' })).toHaveAttribute('aria-valuenow', '70');
  await expect(page.getByText(/^Renews in12 days at \d/)).toBeVisible();

  const { violations } = await new AxeBuilder({ page }).include('[role=list]').analyze();
  expect(violations).toEqual([]);
});

test('an unlimited line says so, and its plan cannot change while the next one waits', async ({ page, control }) => {
  await rankFirst(control, 'aina', AINAS_UNLIMITED_LINE);
  await signIn(page, 'aina');

  await expect(allowance(page, 'Unlimited Data')).toHaveText('Unlimited DataUnlimited12 GB used');
  await expect(page.getByText('Changes in', { exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Buy More' })).toBeEnabled();
  await expect(page.getByRole('button', { name: 'Change Plan' })).toBeDisabled();
});

test('every button of the cards leads on', async ({ page, preview }) => {
  await signIn(page, 'aina');
  await expect(rowsOf(page, 'My Usage').first()).toBeVisible();
  const button = (name: string) => page.getByRole('button', { name, exact: true });

  for (const [way, route] of [
    [button('Buy More: Roaming'), 'selectRoamingCountry'],
    [button('View Plan'), 'yourPlan'],
    [button('Buy Power Pass'), 'powerPass'],
    [button('Buy More: Data, Calls & SMS'), 'topUp'],
    [button('Change Plan'), 'recommendedPlanDuringChangePlan'],
    [button('Buy More: Daily Booster'), 'topUp'],
    [button('Going Abroad?'), 'selectRoamingCountry'],
  ] as const) {
    await way.click();
    await expect.poll(preview.route).toBe(route);
    await button('Back').click();
  }
});

test("a line's late usage is never shown for the line chosen after it", async ({ page, control, preview }) => {
  await control.answer({ path: 'networkBucket/0123456701', delay: 3000 });
  await signIn(page, 'aina');
  const firstRead = async () => (await control.requests('networkBucket/0123456701'))[0];
  await expect.poll(firstRead).toBeDefined();

  const subscription = await page.evaluate('window.preview.getState().subscriptions.entities[50002]');
  await preview.dispatch({ type: 'SELECT_SUBSCRIPTION', payload: { subscription } });
  await expect(lineButton(page)).toContainText('+60 11 2345 6702');
  const ownRows = [/^Unlimited Data/, /^Hotspot/, /^Roaming Data/, /^Voice83/];
  await expect(page.getByRole('listitem')).toHaveText(ownRows);

  await expect.poll(firstRead).toMatchObject({ status: 200 });
  await page.waitForTimeout(500);
  await expect(page.getByRole('listitem')).toHaveText(ownRows);
});

test('the plan stands where it first appears, however late the roaming passes come', async ({ page, control }) => {
  await control.answer({ path: 'networkBucket', delay: 2000 });
  await signIn(page, 'aina');
  const plan = page.getByRole('heading', { name: 'My Plan' });
  const { y } = (await plan.boundingBox()) ?? {};

  await expect(allowance(page, 'Roaming Zone B')).toBeVisible();
  expect(await plan.boundingBox()).toMatchObject({ y });
});

test('a store change that concerns no card draws nothing', async ({ page, preview }) => {
  // React reports each draw to the developer tools, even in a release build.
  await page.addInitScript(`
    window.draws = 0;
    window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = { supportsFiber: true, inject: () => 1, onCommitFiberRoot: () => draws++ };
  `);
  await signIn(page, 'aina');
  await expect(allowance(page, 'YouTube 5 GB')).toBeVisible();

  const drawsAfterLoading = async (operation: string) => {
    await page.evaluate('draws = 0');
    for (const isLoading of [true, false]) {
      await preview.dispatch({ type: 'SET_LOADING', payload: { page: operation, isLoading } });
    }
    return page.evaluate('draws');
  };
  await expect.poll(() => drawsAfterLoading('submitIssue')).toBe(0);
  expect(await drawsAfterLoading('dashboard')).toBeGreaterThan(0);
});

test('the dashboard says when the usage could not be read, and keeps the old numbers during a refresh', async ({
  page,
  control,
}) => {
  await control.answer({ path: 'networkBucket', status: 500 });
  await signIn(page, 'chen');
  await expect(page.getByText("We couldn't load your usage.")).toBeVisible();

  await pull(page);
  await page.getByRole('dialog').getByRole('button', { name: 'Exit' }).click();
  await expect(allowance(page, 'Data')).toContainText('60 / 65 GB left');

  await control.answer({ path: 'resourceDelivery', delay: 60_000 });
  // The client caches deliveries for half a second, which is shorter than any other read.
  await letTimePass(page, 1);
  await pull(page);
  await expect(page.getByRole('button', { name: 'Change Plan' })).toHaveAttribute('aria-busy', 'true');
  await expect(allowance(page, 'Data')).toContainText('60 / 65 GB left');
});
