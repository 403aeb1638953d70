/*
 * Brings the app to the screens about a customer's phone lines: listing, renaming, suspending,
 * terminating, picking and swapping the SIM. Small steps share one signature and are strung
 * together with after, in the order they must happen. A step uses the page to act as a customer,
 * control to set up what the server answers, and preview to change the app's state or screen
 * directly. Anything set through control has to come before the step that triggers the request.
 * Most entries end in a wait, so that the screen has been drawn by then.
 */
import {
  askToSuspend,
  askToTerminate,
  backHomeButton,
  chooseFromMenu,
  confirmButton,
  dialog,
  lineRow,
  openLines,
  openMenu,
} from '../../support/lines';
import { openApp, signIn } from '../../support/session';
import { after } from '../after';
import type { SheetScreens, Stage } from '../types';

type Step = (stage: Stage) => Promise<unknown>;

const LINES_READ = '/private/v1/resource';

/**
 * Waits for the first radio as well, because the steps that follow act on a line or its menu and
 * need the list to be drawn.
 */
const linesOf =
  (customer: string): Step =>
  async ({ page }) => {
    await openLines(page, customer);
    await page.getByRole('radio').first().waitFor();
  };
/**
 * Goes straight to a route by signing in with it in the address. The Back button, in English or
 * Malay, only proves that the page's frame is there, not its content, so callers usually add
 * settled or shown.
 */
const link =
  (customer: string, route: string): Step =>
  async ({ page }) => {
    await signIn(page, customer, `/#connected/${route}`);
    await page.getByRole('button', { name: /^(Back|Kembali)$/ }).waitFor();
  };
const shown =
  (role: 'dialog' | 'radio' | 'alert' | 'progressbar'): Step =>
  ({ page }) =>
    page.getByRole(role).first().waitFor();
const choose =
  (line: string, entry: Parameters<typeof chooseFromMenu>[2]): Step =>
  ({ page }) =>
    chooseFromMenu(page, line, entry);
/**
 * Replaces whatever the dialog's field holds, since fill clears it first. Typing 'Mine' into the
 * rename dialog therefore leaves exactly 'Mine'. It needs a dialog with a single text field.
 */
const type =
  (text: string): Step =>
  ({ page }) =>
    dialog(page).getByRole('textbox').fill(text);

/**
 * The hidden state is also met when there is no progress bar at all, so this suits pages that may
 * have finished loading already.
 */
const settled: Step = ({ page }) => page.getByRole('progressbar').first().waitFor({ state: 'hidden' });
const confirm: Step = ({ page }) => confirmButton(page).click();
const resultPage: Step = ({ page }) => backHomeButton(page).waitFor();
/**
 * Depends on the order of the buttons in the page: the footer's button must be the last one, also
 * when a dialog or list adds others.
 */
const pressFooter: Step = ({ page }) => page.getByRole('button').last().click();
/**
 * Matches 'Activate a SIM', 'Activate a new SIM' and 'Aktifkan SIM', whatever text follows.
 */
const askWhichSim: Step = ({ page }) => page.getByRole('button', { name: /^(Activate a|Aktifkan) (new )?SIM/ }).click();
/**
 * Imitates an open keyboard by cutting the height to 340 and keeping the width. viewportSize is
 * null when the browser has no fixed size, and 360 is used then.
 */
const keyboardUp: Step = ({ page }) => page.setViewportSize({ width: page.viewportSize()?.width ?? 360, height: 340 });
/**
 * Settles the outcome of an order not yet placed, so it goes ahead of the confirm step. In
 * suspensionFailed it even precedes signing in.
 */
const orderFails: Step = ({ control }) => control.nextOrder({ state: 'FAILED' });
const orderRuns: Step = ({ control }) => control.nextOrder({ state: 'IN_PROGRESS' });

/**
 * Stops before confirm, so the same beginning serves the question itself and its three outcomes.
 */
const suspending: Step[] = [linesOf('aina'), ({ page }) => askToSuspend(page, 'Mine')];
const terminating: Step[] = [linesOf('aina'), ({ page }) => askToTerminate(page, 'Mine', '0123456701')];
/**
 * Stores a SIM card number before opening the screen inside the activate flow, because jumping
 * there skips the step where a customer would have entered one.
 */
const inActivation =
  (screen: string): Step =>
  async ({ preview }) => {
    await preview.dispatch({ type: 'SIGNUP_SET_SIM_CARD_NUMBER', payload: { SIMSerialNumber: '896000000000000099' } });
    await preview.navigate('activate', { screen });
  };
const swapPicker: Step[] = [
  // Fara has just passed the identity check, so she comes straight to the list of lines.
  linesOf('fara'),
  inActivation('selectSubscriptionToSwapSim'),
  ({ page }) => page.getByTestId('chosenLine').waitFor(),
];

export const screens: SheetScreens = {
  list: after(linesOf('aina')),
  longName: after(linesOf('aina'), choose('Mine', 'rename'), type('Wawa Mohammad WhatsApp MY'), confirm, ({ page }) =>
    lineRow(page, 'Wawa').waitFor(),
  ),
  noLines: after(link('ben', 'lineSelector'), settled),
  loading: after(
    ({ control }) => control.answer({ path: LINES_READ, delay: 60_000, times: 0 }),
    link('aina', 'lineSelector'),
    shown('progressbar'),
  ),
  failed: after(
    ({ control }) => control.answer({ path: LINES_READ, status: 500, times: 0 }),
    link('aina', 'lineSelector'),
    ({ page }) => page.getByRole('button', { name: /Try again|Cuba lagi/i }).waitFor(),
  ),
  menu: after(linesOf('imran'), ({ page }) => openMenu(page, 'Bonus only'), shown('dialog')),
  whichSim: after(linesOf('aina'), askWhichSim, shown('dialog')),
  rename: after(linesOf('aina'), choose('Mine', 'rename'), type('Mine')),
  renameTooLong: after(linesOf('aina'), choose('Mine', 'rename'), type('A name that is much too long'), keyboardUp),
  lostSim: after(linesOf('aina'), choose('Mine', 'suspend'), ({ page }) =>
    page.getByRole('button', { name: /^(Suspend|Gantung) \+6/ }).waitFor(),
  ),
  nothingToSuspend: after(link('jia', 'lostAndStolen'), settled),
  suspendQuestion: after(...suspending, shown('dialog')),
  suspended: after(...suspending, confirm, resultPage),
  suspensionFailed: after(orderFails, ...suspending, confirm, resultPage),
  suspensionPending: after(orderRuns, ...suspending, confirm, resultPage),
  termination: after(link('aina', 'lineTermination'), settled),
  nothingToTerminate: after(link('ben', 'lineTermination'), settled),
  terminateQuestion: after(...terminating),
  wrongNumber: after(...terminating, type('0123456789'), keyboardUp),
  terminated: after(...terminating, confirm, resultPage),
  terminationFailed: after(orderFails, ...terminating, confirm, resultPage),
  terminationPending: after(orderRuns, ...terminating, confirm, resultPage),
  pickToSuspend: after(link('imran', 'pickLineToSuspend'), shown('radio')),
  pickToTerminate: after(link('aina', 'pickLineToTerminate'), shown('radio'), pressFooter, shown('dialog')),
  nothingToPick: after(link('ben', 'pickLineToTerminate'), settled),
  replacement: after(link('aina', 'simReplacement')),
  addLine: after(link('aina', 'addNewLine')),
  swapQuestion: after(...swapPicker, pressFooter, shown('dialog')),
  swapped: after(...swapPicker, pressFooter, confirm, resultPage),
  swapPending: after(orderRuns, ...swapPicker, pressFooter, confirm, resultPage),
  swapFailed: after(linesOf('imran'), inActivation('swapSimFailed'), resultPage),
  deletionRequested: after(linesOf('jia'), ({ preview }) => preview.navigate('deleteAccountSuccess'), resultPage),
  portOut: after(async ({ page }) => {
    // Starts from openApp with a link of its own rather than from a customer's lines, unlike the
    // other entries here.
    await openApp(page, '/#portaOut/accepted');
    await page.getByText(/approved|meluluskan/).waitFor();
  }),
};
