import { orElse } from '@/device/outcomes';
import { launchScreen } from '@/device/phone/launchScreen';
import { readDashboardAhead } from '@/features/dashboard/state';
import { heldToken, tokenRestored } from '@/platform';
import type { RouteName } from '@/services/navigation';
import { offersSims } from '@/services/switches';

import { routeTable, rowsAlong, wayInto } from '../navigation/routes';
import { loadScreen } from '../navigation/ScreenWrapper';
import { pingAhead } from '../versionCheck';

const SPLASH_TIME = 3000;

export const splashTimeLeft = () => Math.max(0, SPLASH_TIME - launchScreen.timeShown());

/** Waits until the splash has had its time. After that it starts no timer: on a busy phone even 0 ms take long. */
export async function splashEnd() {
  const time = splashTimeLeft();
  if (time > 0) await new Promise(resolve => setTimeout(resolve, time));
}

export async function loadScreenAhead(name: RouteName) {
  const row = rowsAlong(wayInto(routeTable, name) ?? []).at(-1);
  if (row && 'screen' in row && row.screen) await loadScreen(row.screen);
}

async function prepareNextPage() {
  await tokenRestored;
  const patience = splashTimeLeft();
  if (patience === 0) return false;
  if (!heldToken()) {
    await loadScreenAhead(offersSims() ? 'welcome' : 'auth');
    return false;
  }
  const answers = await Promise.all([readDashboardAhead(), pingAhead(patience), loadScreenAhead('home')]);
  return answers[0] && answers[1];
}

let preparation: Promise<boolean> | undefined;

/**
 * Prepares the page that will probably follow the splash, while the screens' script loads. Returns true if that page is
 * the dashboard and all its data has arrived.
 */
export const fillSplashTime = () => (preparation ??= orElse(false, prepareNextPage));
