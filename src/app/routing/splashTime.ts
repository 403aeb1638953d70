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

export async function loadScreenAhead(name: RouteName) {
  const row = rowsAlong(wayInto(routeTable, name) ?? []).at(-1);
  if (row && 'screen' in row && row.screen) await loadScreen(row.screen);
}

/**
 * Prepares what will probably follow the splash, beside the screens' script. What does follow is decided only when the
 * splash ends.
 */
export async function fillSplashTime() {
  await tokenRestored;
  const patience = splashTimeLeft();
  if (patience === 0) return;
  if (!heldToken()) return loadScreenAhead(offersSims() ? 'welcome' : 'auth');

  const reads = readDashboardAhead();
  pingAhead(patience);
  await Promise.all([reads, loadScreenAhead('home')]);
}
