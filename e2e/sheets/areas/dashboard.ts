import { lineButton, lineShown, scrollDashboard } from '../../support/dashboard';
import { signIn } from '../../support/session';
import type { SheetScreen, SheetScreens, Stage } from '../types';

const DAY = 24 * 60 * 60 * 1000;
const NEVER = 60_000;

const dashboardOf = (customer: string, then?: (stage: Stage) => Promise<unknown>): SheetScreen => ({
  async reach(stage) {
    await signIn(stage.page, customer);
    await lineShown(stage.page);
    await then?.(stage);
  },
});

export const screens: SheetScreens = {
  loading: {
    async reach({ page, control }) {
      await control.answer({ path: 'private/v1/product', delay: NEVER, times: 10 });
      await signIn(page, 'aina');
      await lineButton(page).waitFor();
    },
  },
  line: dashboardOf('aina'),
  noLine: dashboardOf('dina'),
  birthday: dashboardOf('imran'),
  // The platform has no picture for this celebration.
  celebration: {
    async reach({ page, control }) {
      const now = Date.now();
      await control.setConfig({
        events: [
          { name: 'lanterns', title: 'Happy Lantern Festival!', startDateTime: now - DAY, endDateTime: now + DAY },
        ],
      });
      await signIn(page, 'aina');
      await lineShown(page);
    },
  },
  scrolled: dashboardOf('aina', ({ page }) => scrollDashboard(page, 160)),
  refreshing: dashboardOf('aina', async ({ page, control }) => {
    await control.answer({ path: 'resourceDelivery', delay: NEVER });
    // The client caches the last answer for half a second.
    await page.waitForTimeout(600);
    await page.getByRole('button', { name: /^(Refresh|Muat Semula)$/ }).press('Enter');
  }),
  failed: {
    async reach({ page, control }) {
      await control.answer({ path: 'private/v1/product', status: 503, times: 10 });
      await control.answer({ path: 'resourceDelivery', status: 503, times: 0 });
      await signIn(page, 'aina');
      await lineShown(page);
    },
  },
  snackbar: dashboardOf('aina', ({ preview }) =>
    preview.dispatch({
      type: 'SHOW_SNACKBAR',
      payload: { visibility: true, content: 'Your plan has been changed', type: 'success', duration: NEVER },
    }),
  ),
};
