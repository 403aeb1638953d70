import type { Page } from '@playwright/test';

import { credentialsOf, expect, holdBack, loseNext, nextButton, signIn, tab, test, type Control } from '../support';
import { lineButton, lineShown } from '../support/dashboard';
import { watchHeadings } from '../support/headings';
import { askFor, cardButton, claimButton, giveStamps, openRewards, stampCard, startClaim } from '../support/rewards';
import { scan } from '../support/scan';
import { confirmDialog, offer, topUpOrders } from '../support/topUps';

const FACEBOOK = '10GB for Facebook';
const ADDED = 'Your reward has been added';
const PASS_WAITS = 'This line already has an unused pass for this zone.';

const footer = (page: Page) => page.getByTestId('rewardChoice').filter({ visible: true });
const goBack = (page: Page) => page.getByRole('button', { name: 'Back', exact: true }).click();

test('an add-on is claimed from the profile, and its card has one redemption less', async ({
  page,
  preview,
  control,
}) => {
  await signIn(page, 'imran');
  await tab(page, 'account').click();
  await page.getByRole('button', { name: 'Rewards' }).click();
  await expect(stampCard(page, 'addOns')).toContainText(/3 \/ 10.*REDEMPTIONS: 2.*7 more/);
  await expect(stampCard(page, 'zoneB')).toContainText('7 / 10');
  await expect(cardButton(page, 'zoneB')).toBeDisabled();
  await expect(stampCard(page, 'birthday')).toContainText('Redeem now');
  await expect(cardButton(page, 'birthday')).toHaveAccessibleName('Claim Reward: Birthday Reward');
  await scan(page, 'the cards');

  await cardButton(page, 'addOns').click();
  await expect(footer(page)).toContainText('+60 12 345 6761');
  await scan(page, 'the lines');
  await nextButton(page).click();
  await expect(offer(page, FACEBOOK)).toBeVisible();
  await expect(claimButton(page)).toBeDisabled();
  await scan(page, 'the add-ons');
  await askFor(page, FACEBOOK);
  await confirmDialog(page);

  await expect(page.getByText(ADDED)).toBeVisible();
  await expect(tab(page, 'home')).toHaveAttribute('aria-selected', 'true');
  expect(await topUpOrders(control)).toEqual([['COMPLETED', 'KOFACEBOOK10GB']]);
  await preview.navigate('rewards');
  await expect(stampCard(page, 'addOns')).toContainText('REDEMPTIONS: 1');
});

test("a claim on another line tells that line's expiry, goes to it, and the dashboard follows", async ({
  page,
  control,
}) => {
  await openRewards(page, 'aina');
  await startClaim(page, 'addOns', /Line 2/);
  await askFor(page, FACEBOOK);
  await expect(page.getByRole('dialog')).toContainText('expires in 5 days.');
  await confirmDialog(page);

  await expect(lineButton(page).last()).toContainText('6702');
  const { product } = await control.customer(credentialsOf('aina').email);
  const [parent] = product.find(({ name }) => name === 'KOFACEBOOK10GB')?.productRelationships ?? [];
  expect(product.find(({ ouid }) => ouid === parent?.targetProductOuid)?.productSerialNumber).toBe('SUB50002');
});

test('a line without a data plan gets no add-on, but one birthday gift', async ({ page, preview, control }) => {
  await openRewards(page, 'imran');
  await startClaim(page, 'addOns', /Bonus only/);
  await offer(page, FACEBOOK).click();
  await expect(page.getByRole('alert')).toContainText('no data plan');
  await expect(claimButton(page)).toBeDisabled();

  await preview.navigate('rewards');
  await startClaim(page, 'birthday', /Bonus only/);
  await control.answer({ path: '/productOffering', delay: 1000 });
  // Both presses arrive before the page is drawn again.
  await page
    .getByRole('dialog')
    .getByRole('button', { name: 'Confirm' })
    .evaluate((button: HTMLElement) => [button.click(), button.click()]);
  await expect(page.getByText('Your birthday reward has been added')).toBeVisible();
  expect(await topUpOrders(control)).toEqual([['COMPLETED', 'BZREWARD2GB']]);
  await expect(lineButton(page).last()).toContainText('6761');

  await preview.navigate('rewards');
  await expect(stampCard(page, 'birthday')).toContainText('Claimed');
  await expect(cardButton(page, 'birthday')).toBeDisabled();
});

test('a day pass waits on the dashboard, and empties its card', async ({ page, preview, control }) => {
  await openRewards(page, 'chen');
  await cardButton(page, 'zoneA').click();
  await offer(page, /Dua/).click();
  await expect(nextButton(page)).toBeDisabled();
  await offer(page, /Satu/).click();
  await nextButton(page).click();
  await askFor(page, /Zone? A/);
  await confirmDialog(page);

  await lineShown(page);
  await expect(
    page
      .getByText(/Zone? A/)
      .filter({ visible: true })
      .first(),
  ).toBeVisible();
  expect(await topUpOrders(control)).toEqual([['COMPLETED', 'KORLH']]);
  await preview.navigate('rewards');
  await expect(stampCard(page, 'zoneA')).toContainText(/0 \/ 10.*: 0/);
  await expect(cardButton(page, 'zoneA')).toBeDisabled();
});

test('a pass that waits blocks its own zone on its own line only', async ({ page, preview, control }) => {
  await giveStamps(control, 'aina', 'RLH', 'RLH2');
  const answerForMine = await holdBack(page, /networkBucket\/0123456701/);
  await openRewards(page, 'aina');
  await startClaim(page, 'zoneA', /Mine/);
  await offer(page, /Zone A/).click();
  await expect(claimButton(page)).toBeDisabled();

  await goBack(page);
  await offer(page, /Line 2/).click();
  await nextButton(page).click();
  await expect(claimButton(page)).toBeEnabled();
  await Promise.all([page.waitForResponse(/networkBucket\/0123456701/), answerForMine()]);
  await scan(page, 'the passes');
  await expect(claimButton(page)).toBeEnabled();

  await goBack(page);
  await offer(page, /Mine/).click();
  await nextButton(page).click();
  await expect(page.getByText(PASS_WAITS)).toBeVisible();
  await expect(claimButton(page)).toBeDisabled();

  await preview.navigate('rewards');
  await startClaim(page, 'zoneB', /Mine/);
  await askFor(page, /Zone B/);
  await expect(page.getByRole('dialog')).toContainText('Your free Zone B pass');
});

const FAILED = 'Reward Claim Failed!';

const setbacks: {
  name: string;
  prepare?: (control: Control, page: Page) => Promise<unknown>;
  title: string;
  says: RegExp;
}[] = [
  {
    name: 'is refused',
    prepare: control => control.nextOrder({ codes: ['LINE_TOO_RECENT'] }),
    title: FAILED,
    says: /This line is still new/,
  },
  {
    name: 'fails',
    prepare: control => control.nextOrder({ state: 'FAILED' }),
    title: FAILED,
    says: /couldn't add your reward/,
  },
  {
    name: 'loses its connection',
    prepare: (_, page) => loseNext(page, { method: 'POST', path: '/productOrder' }),
    title: FAILED,
    says: /couldn't add your reward/,
  },
  {
    name: 'is still running',
    prepare: control => control.nextOrder({ state: 'IN_PROGRESS' }),
    title: 'Rewards',
    says: /still working on your order/,
  },
];

for (const { name, prepare, title, says } of setbacks) {
  test(`a claim that ${name} is no success, and its page leads home`, async ({ page, preview, control }) => {
    await openRewards(page, 'imran');
    await startClaim(page, 'addOns');
    await askFor(page, FACEBOOK);
    await prepare?.(control, page);
    const headings = await watchHeadings(page);
    await confirmDialog(page);

    await expect(page.getByText(says)).toBeVisible({ timeout: 20_000 });
    await expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible();
    if (title !== FAILED) expect(headings()).not.toContain(FAILED);
    if (name === 'fails') await scan(page, 'the failure');
    await page.getByRole('button', { name: 'Back to Home' }).click();
    await lineShown(page);
    expect(await preview.state()).toMatchObject({ dashboard: { snackbar: { content: null } } });
  });
}

test('a suspended line is refused before a reward is chosen', async ({ page }) => {
  await openRewards(page, 'imran');
  await cardButton(page, 'addOns').click();
  await offer(page, /Old phone/).click();
  await expect(page.getByText('This line is suspended')).toBeVisible();
  await expect(nextButton(page)).toBeDisabled();
});

test('without an active line a claim opens nothing', async ({ page, preview, control }) => {
  await giveStamps(control, 'mei', 'ADDON');
  await signIn(page, 'mei');
  await lineShown(page);
  await preview.navigate('rewards');
  await cardButton(page, 'addOns').click();
  await expect(page.getByText('Your line is inactive.')).toBeVisible();
  expect(await preview.route()).toBe('rewards');
});

test('stamps that could not be read are not shown as none, and can be read again', async ({ page }) => {
  await page.route(/loyaltyBalances/, route => route.fulfill({ status: 500 }));
  await openRewards(page, 'imran');
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  await expect(stampCard(page, 'addOns')).toBeHidden();

  await page.unroute(/loyaltyBalances/);
  const release = await holdBack(page, /loyaltyBalances/);
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(stampCard(page, 'addOns')).not.toContainText('/ 10');
  release();
  await expect(stampCard(page, 'addOns')).toContainText('3 / 10');
});

test('a page of the claim that is opened without a card goes back', async ({ page, preview }) => {
  await openRewards(page, 'imran');
  await expect(cardButton(page, 'addOns')).toBeEnabled();
  await preview.navigate('rewardsSelectAddOn');
  await expect.poll(() => preview.calls('analytics.logEvent').then(String)).toContain('scene_view_rewardsSelectAddOn');
  await expect.poll(preview.route).toBe('rewards');
});

for (const [customer, points] of [
  ['imran', '300'],
  ['aina', '1,200'],
] as const) {
  test(`${customer} has ${points} points`, async ({ page }) => {
    await signIn(page, customer, '/#connected/points');
    await expect(page.getByRole('heading', { name: `You have ${points} Points` })).toBeVisible();
    await scan(page, 'the points');
  });
}

test('the page on earning points leads to the web site', async ({ page }) => {
  await signIn(page, 'aina', '/#connected/loyaltyPoints');
  const learnMore = page.getByRole('button', { name: 'Learn More' });
  await learnMore.waitFor();
  await scan(page, 'earning points');
  await learnMore.click();
  await expect(page.locator('iframe')).toHaveAttribute('src', /\/pages\/loyalty$/);
});
