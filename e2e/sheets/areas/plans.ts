/*
 * Brings the app to the screens for viewing, choosing, building and confirming a plan. Each entry
 * is a walk over small steps that run strictly one after another on the same stage. Steps that set
 * server answers come first, then one that opens a page, then the choices made on it. Most pages
 * open over the dashboard; those belonging to a SIM order are reached through openInOrder.
 */
import { rankFirst } from '../../support/dashboard';
import {
  addFacebook,
  changePlanTo,
  choice,
  composeSmallPlan,
  confirmButton,
  confirmInDialog,
  openDashboard,
  openOverDashboard,
} from '../../support/plans';
import { nextButton } from '../../support/registration';
import { openApp } from '../../support/session';
import { pickVoucher } from '../../support/vouchers';
import type { SheetScreen, SheetScreens, Stage } from '../types';

/**
 * One minute, which only has to outlast the time the screen is held. It is a delay and not a lack
 * of answer.
 */
const NEVER = 60_000;

type Step = (stage: Stage) => Promise<unknown>;

/**
 * Awaits each step before starting the next, as later ones rely on the page the earlier ones left.
 * The fixed pause at the end gives the page time to redraw, since many walks end in a click with
 * no wait after it.
 */
const walk = (...steps: Step[]): SheetScreen => ({
  whole: true,
  async reach(stage) {
    for (const step of steps) await step(stage);
    await stage.page.waitForTimeout(600);
  },
});

const open =
  (route: string, customer = 'aina'): Step =>
  ({ page }) =>
    openOverDashboard(page, customer, route);

/**
 * Goes through the dashboard and a real change of plan, so the confirmation page holds the plan
 * that was picked. Waiting for its button lets choose run right after.
 */
const toConfirmation =
  (plan: string, customer = 'aina'): Step =>
  async ({ page }) => {
    await openDashboard(page, customer);
    await changePlanTo(page, plan);
    await confirmButton(page).waitFor();
  };

const standing =
  (role: 'radio' | 'switch' | 'alert' | 'slider'): Step =>
  ({ page }) =>
    page.getByRole(role).first().waitFor();

/**
 * Counts from zero over all radios on the page: choose(0) takes the first and choose(1) the
 * second. A new radio placed above the others would shift the choice.
 */
const choose =
  (position: number): Step =>
  ({ page }) =>
    page.getByRole('radio').nth(position).click();

/**
 * Affects only the English plans file, so it takes effect when the app runs in English.
 */
const plansFile =
  (answer: { status: number } | { delay: number }): Step =>
  ({ control }) =>
    control.answer({ path: 'plan_en.json', ...answer });

const compose: Step = ({ page }) => composeSmallPlan(page);
const next: Step = ({ page }) => nextButton(page).click();
const facebook: Step = ({ page }) => addFacebook(page);
/**
 * Jumps within the app instead of following a link, which keeps the plan composed by the earlier
 * steps.
 */
const toValidity: Step = ({ preview }) => preview.navigate('customiseValidityDuringChangePlan');

const endingOf = (state: 'FAILED' | 'IN_PROGRESS') =>
  walk(toConfirmation('Light 20GB'), choose(0), async ({ page, control }) => {
    // Set between choosing and confirming, because the dialog's confirmation places the order that
    // this outcome is meant for.
    await control.nextOrder({ state });
    await confirmInDialog(page);
    // Both endings offer a way home, so the same wait serves failed and pending.
    await page.getByRole('button', { name: /Home|Utama/ }).waitFor();
  });

/** Opens a page within a SIM order. A link can only open the order's first page. */
const openInOrder =
  (screen: string): Step =>
  async ({ page, preview }) => {
    await openApp(page, '/#signUp');
    await preview.navigate('signUp', { screen });
  };

export const screens: SheetScreens = {
  yourPlan: walk(open('yourPlan'), standing('switch')),
  upcoming: walk(({ control }) => rankFirst(control, 'aina', '01123456702'), open('yourPlan'), standing('switch')),
  paidAhead: walk(open('yourPlan', 'chen'), ({ page }) => page.getByRole('switch').click()),
  yourPlanLoading: walk(({ control }) => control.answer({ path: 'networkBucket', delay: NEVER }), open('yourPlan')),
  preSelect: walk(openInOrder('preSelectPlan'), ({ page }) => page.getByRole('progressbar').waitFor()),
  readyMade: walk(open('recommendedPlanDuringChangePlan', 'chen'), ({ page }) => choice(page, 'Everyday').click()),
  readyMadeLoading: walk(plansFile({ delay: NEVER }), open('recommendedPlanDuringChangePlan')),
  readyMadeFailed: walk(plansFile({ status: 500 }), open('recommendedPlanDuringChangePlan'), standing('alert')),
  builderEmpty: walk(open('selectPlan'), standing('radio')),
  builder: walk(open('selectPlan'), compose),
  builderUnlimited: walk(open('selectPlan', 'chen'), choose(1)),
  builderFailed: walk(
    ({ control }) => control.answer({ path: 'productOffering', status: 500 }),
    openInOrder('choosePlan'),
    standing('alert'),
  ),
  addOns: walk(open('selectPlan'), compose, next, facebook),
  validity: walk(open('selectPlan'), compose, next, facebook, toValidity, standing('slider')),
  confirmation: walk(toConfirmation('Everyday')),
  confirmationVoucher: walk(toConfirmation('Light 20GB'), ({ page }) => pickVoucher(page, 'PLAN10'), choose(1)),
  confirmationPaidAhead: walk(open('preSelectPlanDuringChangePlan', 'chen'), async ({ page }) => {
    // Chen's confirmation is reached by building a plan, so the button appears only after this
    // click.
    await page.getByRole('button', { name: /Build Your Own|Bina/ }).click();
    await confirmButton(page).waitFor();
  }),
  confirmationEmpty: walk(open('changePlanConfirmationModeOff', 'mei')),
  question: walk(toConfirmation('Light 20GB'), choose(1), ({ page }) => confirmButton(page).click()),
  failed: endingOf('FAILED'),
  pending: endingOf('IN_PROGRESS'),
};
