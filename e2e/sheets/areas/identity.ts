import type { Page } from '@playwright/test';

import { holdSample } from '../../support/activation';
import {
  billingBox,
  personField,
  retryButton,
  scanButton,
  scanDocument,
  selfieButton,
  startCheckButton,
  takeSelfie,
} from '../../support/identity';
import { nextButton } from '../../support/registration';
import { signIn } from '../../support/session';
import type { SheetScreen, SheetScreens, Stage } from '../types';

type Step = (stage: Stage) => Promise<unknown>;

/** Begins at the introduction of Ben's identity check. */
const check = (...steps: Step[]): SheetScreen => ({
  async reach(stage) {
    await signIn(stage.page, 'ben');
    await stage.page.waitForFunction(() => Object(window.preview?.getState?.()).customer.data.ouid);
    await stage.preview.navigate('activate', { screen: 'identityRequirements' });
    await startCheckButton(stage.page).waitFor();
    for (const step of steps) await step(stage);
  },
});

const sampleInView = (page: Page) => page.locator('img[src*="/specimens/"]').first().waitFor({ state: 'attached' });

const toCamera: Step = async ({ page }) => {
  await startCheckButton(page).click();
  await scanButton(page).waitFor();
  await sampleInView(page);
};

const toForm =
  (sample?: RegExp): Step =>
  async stage => {
    await toCamera(stage);
    await scanDocument(stage.page, sample);
    await billingBox(stage.page).waitFor();
  };

const toSelfie: Step = async stage => {
  await toForm()(stage);
  await nextButton(stage.page).click();
  await selfieButton(stage.page).waitFor();
  await sampleInView(stage.page);
};

const toBilling: Step = async stage => {
  await toForm()(stage);
  await billingBox(stage.page).click();
  await nextButton(stage.page).click();
  await stage.page.getByRole('button', { name: /^(State|Negeri):/ }).waitFor();
};

const waiting = (route: string, secondsLeft: number) =>
  check(async ({ page, preview }) => {
    await preview.dispatch({
      type: 'SIGNUP_SET_TIMESTAMP',
      payload: { timestamp: Date.now() + (secondsLeft - 3) * 1000 },
    });
    await preview.navigate(route);
    await page.getByRole('status').waitFor({ state: 'attached' });
  });

export const screens: SheetScreens = {
  introduction: check(),
  explanation: check(({ page }) => page.getByRole('button', { name: /\?$/ }).click()),
  goBack: check(async ({ page, preview }) => {
    await preview.dispatch({ type: 'SET_CONTINUE_ACTIVATION_CHECKPOINT', checkpoint: 'step3' });
    await page.getByRole('button', { name: /^(Back|Kembali)$/ }).click();
    await page.getByRole('dialog').waitFor();
  }),
  introductionOfSwap: check(({ preview }) => preview.navigate('identityRequirementsSimSwap')),
  document: check(toCamera),
  documentChecked: check(toCamera, async ({ page, control }) => {
    await control.answer({ method: 'POST', path: '/productOrder', delay: 10_000 });
    await scanDocument(page, /A passport/);
    await page.getByRole('alert').waitFor();
  }),
  documentFailed: check(toCamera, async ({ page }) => {
    await scanDocument(page, /A blurred card/);
    await retryButton(page).waitFor();
  }),
  form: { ...check(toForm()), whole: true },
  formErrors: check(toForm(/A passport/), async ({ page }) => {
    await personField(page, 'birthdate').fill('31021990');
    await personField(page, 'street').fill('#12');
    await nextButton(page).click();
  }),
  billing: { ...check(toBilling), whole: true },
  states: check(toBilling, ({ page }) => page.getByRole('button', { name: /^(State|Negeri):/ }).click()),
  selfie: check(toSelfie),
  selfieInPoorLight: check(toSelfie, ({ page }) => holdSample(page, /In poor light/)),
  selfieFailed: check(toSelfie, async ({ page }) => {
    await takeSelfie(page, /Somebody else/);
    await retryButton(page).waitFor();
  }),
  waiting: waiting('idVerificationInProgress', 0),
  waitingForSwap: waiting('idVerificationInProgressDuringSimSwap', 60),
};
