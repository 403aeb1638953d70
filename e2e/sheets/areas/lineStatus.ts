import type { Page } from '@playwright/test';

import { installButton, payButton, reachCheckout } from '../../support/activation';
import { lineShown } from '../../support/dashboard';
import { gallerySection, openGallery } from '../../support/gallery';
import { signIn } from '../../support/session';
import { after } from '../after';
import type { SheetScreens, Stage } from '../types';

const card = (page: Page) => page.getByTestId('status-card');
const press = (page: Page) => card(page).getByRole('button').click();

async function showCard({ page }: Stage, customer: string) {
  await signIn(page, customer);
  await card(page).waitFor();
}

const as = (customer: string) => (stage: Stage) => showCard(stage, customer);
const delivery =
  (status: string) =>
  ({ control }: Stage) =>
    control.moveDelivery('D2000151', status);

async function openDialog({ page }: Stage) {
  await press(page);
  await page.getByRole('dialog').waitFor();
}

/** Dispatches an action as Aina. Her line is in use, so it has a status card only while an order is in progress. */
const tellAina =
  (action: { type: string; payload: unknown }) =>
  async ({ page, preview }: Stage) => {
    await signIn(page, 'aina');
    await lineShown(page);
    await preview.dispatch(action);
    await card(page).waitFor();
  };

const confirm = ({ page }: Stage) => page.getByRole('dialog').getByRole('button').last().click();
const resultPage = ({ page }: Stage) => page.getByRole('button', { name: /Back to Home|Kembali ke Utama/ }).waitFor();
const resuming = [as('jia'), openDialog, confirm];

export const screens: SheetScreens = {
  noSim: after(as('ben')),
  identityCheck: after(as('emir')),
  suspended: after(as('jia')),
  suspendedByAgent: after(as('kumar')),
  beingSuspended: after(as('lina')),
  off: after(as('mei')),
  portIn: after(as('nabil')),
  onTheWay: after(as('omar')),
  ordered: after(delivery('CONFIRM_PICKING'), as('omar')),
  arrived: after(delivery('COMPLETED'), as('omar')),
  cancelled: after(delivery('CANCELLED'), as('omar')),
  interrupted: after(as('ben'), ({ preview }) =>
    preview.dispatch({ type: 'SET_CONTINUE_ACTIVATION_CHECKPOINT', checkpoint: 'step3' }),
  ),
  planBeingChanged: after(
    tellAina({
      type: 'UPDATE_ORDERS',
      payload: [{ orderDate: Date.now(), is: 'sent', order: { orderDate: Date.now(), kind: 'plan', line: '50001' } }],
    }),
  ),
  esimToInstall: after(async ({ page, preview }) => {
    await reachCheckout(page);
    await payButton(page).click();
    await installButton(page).waitFor();
    await preview.dispatch({ type: 'RESET_TO_DASHBOARD' });
    await card(page).waitFor();
  }),
  unknown: after(({ control }) => control.answer({ path: '/private/v1/resource', status: 500, times: 20 }), as('aina')),
  whichSim: after(delivery('COMPLETED'), as('omar'), openDialog, ({ page }) => page.getByRole('radio').first().click()),
  whichSimLoading: after(async ({ page }) => {
    await openGallery(page);
    await gallerySection(page, 'Subscriptions').getByRole('button', { name: 'Which SIM, loading' }).click();
  }),
  resumeQuestion: after(as('jia'), openDialog),
  resuming: after(({ control }) => control.nextOrder({ state: 'IN_PROGRESS' }), ...resuming),
  resumed: after(...resuming, resultPage),
  resumeFailed: after(({ control }) => control.nextOrder({ state: 'FAILED' }), ...resuming, resultPage),
  resumePending: after(({ control }) => control.nextOrder({ state: 'IN_PROGRESS' }), ...resuming, resultPage),
  promotion: after(async ({ page }) => {
    await signIn(page, 'fara');
    await page.getByRole('dialog').waitFor();
  }),
  serverError: after(async ({ page, control, preview }) => {
    await control.answer({ path: 'networkBucket', status: 500, times: 20 });
    await Promise.all([page.waitForResponse(/networkBucket/), signIn(page, 'aina')]);
    await preview.dispatch({ type: 'RESET_TO_DASHBOARD' });
    await page.getByRole('dialog').waitFor();
  }),
};
