import type { Unsubscribe } from '@/device/listeners';
import { ignoringFailure, within } from '@/device/outcomes';
import { showInAddress } from '@/device/browser/addressBar';
import { appState } from '@/device/phone/appState';
import { launchScreen } from '@/device/phone/launchScreen';
import { systemLinks } from '@/device/phone/systemLinks';
import { deepLinks } from '@/device/vendors/deepLinks';
import { push } from '@/device/vendors/push';
import { readDashboardAhead, readDeliveriesAhead } from '@/features/dashboard/state';
import { heldToken, platformEvents, tokenRestored } from '@/platform';
import { navigationRef, resetToWelcomeScreen, type RouteName } from '@/services/navigation';
import { resetCustomerData, type AppStore } from '@/services/store';
import { offersSims } from '@/services/switches';

import { routeTable, rowsAlong, wayInto } from '../navigation/routes';
import { loadScreen } from '../navigation/ScreenWrapper';
import { followLink, pathOfServiceLink } from './followLink';
import { linkToOpenPage } from './linkToOpenPage';
import { redirectToDashBoardIfConnected } from './redirect';
import { urlToPath } from './urls';

const SPLASH_TIME = 3000;

/** A push service that hasn't answered by then has no link. */
const PUSH_PATIENCE = 1500;

const splashTimeLeft = () => Math.max(0, SPLASH_TIME - launchScreen.timeShown());

async function loadScreenAhead(name: RouteName) {
  const row = rowsAlong(wayInto(routeTable, name) ?? []).at(-1);
  if (row && 'screen' in row && row.screen) await loadScreen(row.screen);
}

/** Prepares the screen that will probably follow. Which one does is decided only when the splash ends. */
async function fillSplashTime() {
  await tokenRestored;
  if (splashTimeLeft() === 0) return;
  await Promise.all(
    heldToken()
      ? [readDashboardAhead(), loadScreenAhead('home')]
      : [loadScreenAhead(offersSims() ? 'welcome' : 'auth')],
  );
}

function endRefusedSession({ dispatch }: AppStore) {
  dispatch(resetCustomerData());
  dispatch(resetToWelcomeScreen());
}

function onReturnToForeground(listener: () => void) {
  let last = appState.current();
  return appState.subscribe(status => {
    if (status === 'active' && last !== 'active') listener();
    last = status;
  });
}

function nameOpenPage() {
  const link = linkToOpenPage();
  if (link !== undefined) showInAddress(link);
}

/** Leads from the splash to the first screen, and from then on hears links, refused tokens and returns to the app. */
export function startRouting(store: AppStore): Unsubscribe {
  let isStopped = false;
  let splashTimer: ReturnType<typeof setTimeout> | undefined;

  async function leaveSplash() {
    const [url] = await Promise.all([within(PUSH_PATIENCE, push.initialUrl()), tokenRestored]);
    if (url && !isStopped) await followLink(store, urlToPath(url));
    if (isStopped) return;
    splashTimer = setTimeout(() => {
      if (heldToken()) ignoringFailure(readDeliveriesAhead);
      void redirectToDashBoardIfConnected(store, { isStartUp: true });
    }, splashTimeLeft());
  }

  ignoringFailure(launchScreen.hide);
  const subscriptions = [
    deepLinks.subscribe((error, data) => void followLink(store, pathOfServiceLink(error, data))),
    systemLinks.subscribe(url => void followLink(store, urlToPath(url))),
    platformEvents.on('UNAUTHORIZED_REQUEST', () => endRefusedSession(store)),
    navigationRef.addListener('state', nameOpenPage),
    onReturnToForeground(() => void redirectToDashBoardIfConnected(store, { isStartUp: false })),
  ];
  ignoringFailure(fillSplashTime);
  void leaveSplash();

  return () => {
    isStopped = true;
    clearTimeout(splashTimer);
    subscriptions.forEach(unsubscribe => unsubscribe());
  };
}
