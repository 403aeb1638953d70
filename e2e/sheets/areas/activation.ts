import { nextButton, openApp, signIn } from '../../support';
import {
  answerPanel,
  checkButton,
  choosePlan,
  getStartedButton,
  holdSample,
  homeButton,
  installButton,
  numberSearch,
  payButton,
  reachCheckout,
  serialField,
  startActivation,
  wheel,
} from '../../support/activation';
import type { SheetScreen, SheetScreens, Stage } from '../types';

type Step = (stage: Stage) => Promise<unknown>;

const after = (...steps: Step[]): SheetScreen => ({
  async reach(stage) {
    for (const step of steps) await step(stage);
  },
});

const open =
  (route: string): Step =>
  async ({ page }) => {
    await openApp(page, `/#activate/${route}`);
    await nextButton(page).or(getStartedButton(page)).or(homeButton(page)).first().waitFor();
  };

const check: Step = ({ page }) => checkButton(page).click();
const withoutESim: Step = ({ preview }) => preview.answer('eSim.isSupported', false);

const toNumbers: Step = async ({ page }) => {
  await startActivation(page, 'dina');
  await choosePlan(page);
  await wheel(page).waitFor();
};

const toCheckout =
  (sim: 'eSim' | 'card'): Step =>
  ({ page }) =>
    reachCheckout(page, { sim });

const endingIn =
  (state: 'FAILED' | 'IN_PROGRESS'): Step =>
  ({ control }) =>
    control.nextOrder({ state });

const pay: Step = ({ page }) => payButton(page).click();
const ended: Step = ({ page }) => homeButton(page).or(installButton(page)).click({ trial: true, timeout: 45_000 });

export const screens: SheetScreens = {
  introduction: after(open('requiredToActivateSim')),
  simType: after(open('selectSimType'), ({ page }) => page.getByRole('radio').first().click()),
  compatible: after(open('eSIMCompatibility'), check),
  notCompatible: after(withoutESim, open('eSIMCompatibility'), check, ({ page }) =>
    page.getByRole('button', { name: 'Apple' }).click(),
  ),
  scan: after(open('simCardScan')),
  samples: after(open('simCardScan'), async ({ page }) => {
    await page.getByRole('button', { name: 'Samples' }).click();
    await page.getByRole('dialog').waitFor();
    await page.waitForLoadState('networkidle');
  }),
  scanRefused: after(open('simCardScan'), async ({ page }) => {
    await holdSample(page, /in use/);
    await serialField(page).and(page.locator('[aria-invalid=true]')).waitFor();
  }),
  cameraRefused: after(({ preview }) => preview.answer('camera.start', false), open('simCardScan')),
  signIn: after(
    ({ page }) => openApp(page, '/#activate/authDuringActivate'),
    ({ page }) => page.getByRole('textbox').first().waitFor(),
  ),
  lineChoice: after(async ({ page, preview }) => {
    await signIn(page, 'gita');
    await preview.navigate('activate', { screen: 'selectSubscriptionToActivatePage' });
    await page.getByRole('radio', { checked: true }).waitFor();
  }),
  numbers: after(toNumbers),
  longNumbers: after(toNumbers, async ({ page }) => {
    await numberSearch(page).fill('5000');
    await wheel(page).getByRole('radio', { name: /^011/, checked: true }).waitFor();
  }),
  noNumbers: after(toNumbers, async ({ page }) => {
    await numberSearch(page).fill('999');
    await page.getByRole('heading', { level: 2 }).waitFor();
  }),
  checkout: after(toCheckout('eSim')),
  wholeCheckout: { ...after(toCheckout('eSim')), whole: true },
  waiting: after(toCheckout('eSim'), endingIn('IN_PROGRESS'), pay, ({ page }) => homeButton(page).waitFor()),
  pending: after(toCheckout('card'), endingIn('IN_PROGRESS'), pay, ended),
  failed: after(toCheckout('card'), endingIn('FAILED'), pay, ended),
  done: after(toCheckout('card'), pay, ended),
  install: after(toCheckout('eSim'), pay, ended),
  otherDevice: after(toCheckout('eSim'), withoutESim, pay, ended),
  installFailed: after(toCheckout('eSim'), pay, async ({ page }) => {
    await installButton(page).click();
    await answerPanel(page, 'Phone permission', 'Allow');
    await answerPanel(page, 'Add eSIM', 'Cancel');
    await homeButton(page).waitFor();
  }),
  identityRefused: after(async ({ page, preview }) => {
    await signIn(page, 'emir');
    await preview.navigate('activate', { screen: 'idvVerificationFailed' });
    await homeButton(page).waitFor();
  }),
};
