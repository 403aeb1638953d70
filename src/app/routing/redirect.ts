import { platform } from '@/config/platform';
import { orElse } from '@/device/outcomes';
import { backKey } from '@/device/phone/backKey';
import { storage } from '@/device/phone/storage';
import { isLoggedInSelector, signInSuccess } from '@/features/account/state';
import { fetchDashboardData, loadDashboardAhead, setLoadedAhead } from '@/features/dashboard/state';
import { heldToken, tokenSession, velmora } from '@/platform';
import { asError, statusOf } from '@/services/errors';
import { fetchEventsConfigRequest } from '@/services/events';
import { isLoadingSelector } from '@/services/loadingStatus';
import {
  arePagesHeld,
  drawBehind,
  getRootRouteNames,
  isDrawnBehindSplash,
  isOn,
  isOnEntryPage,
  resetToDashboard,
  resetToHome,
  resetToOnboarding,
  resetToWelcomeScreen,
} from '@/services/navigation';
import { resetCustomerData, type AppStore } from '@/services/store';

import { checkAppVersion, VERSION_OUT_OF_DATE } from '../versionCheck';
import { leaveLostSession } from './lostSession';
import { splashEnd, splashTimeLeft } from './splashTime';

const isInSignedInArea = () => getRootRouteNames().at(-1) === 'connected';

export const needsOnboarding = async () =>
  platform.isPhone && (await orElse('unknown', () => storage.get('HAS_ALREADY_OPENED_APP'))) === null;

interface Occasion {
  isStartUp: boolean;
  /** The dashboard may be drawn behind the splash, in the time that the splash has left. */
  isAhead?: boolean;
}

/** In milliseconds. If the splash has less time left, drawing a page behind it saves nothing. */
const WORTH_DRAWING = 300;

async function drawUntilSplashEnds() {
  if (splashTimeLeft() < WORTH_DRAWING) return splashEnd();
  drawBehind('connected');
  // Otherwise the back key would close the splash.
  const releaseKey = backKey.subscribe(isDrawnBehindSplash);
  await splashEnd();
  releaseKey();
}

async function resumeSession(store: AppStore, token: string, { isAhead }: Occasion) {
  const { dispatch, getState } = store;
  const session = tokenSession();
  const isSigningInByHand = () => isLoadingSelector(getState(), 'login') || isLoggedInSelector(getState());
  const isOvertaken = () => session !== tokenSession() || isSigningInByHand();
  const mayOpen = () => isLoggedInSelector(getState()) && isOnEntryPage();
  try {
    // The `catch` below handles an ended session. The client's usual way would close a page that a link has opened.
    const { externalId } = await velmora.getCustomer({ bypassUnauthorizedRequestCheck: true });
    if (isOvertaken()) {
      // The customer was signing in when the system drew the app anew. Her form is gone, so open the home page.
      if (isOn('splashscreen')) dispatch(resetToHome());
      return;
    }
    dispatch(signInSuccess({ token, externalId }));
    const isBehindSplash = isOn('splashscreen');
    if (isBehindSplash) await loadDashboardAhead(store);
    if (!mayOpen()) return;
    dispatch(setLoadedAhead(isBehindSplash));
    if (isAhead && isOn('splashscreen')) await drawUntilSplashEnds();
    if (mayOpen()) dispatch(resetToDashboard());
    else dispatch(setLoadedAhead(false));
  } catch (error) {
    const status = statusOf(error);
    const hasEnded = (status === 401 || status === 403) && !isOvertaken();
    if (hasEnded && isOn('splashscreen')) return void leaveLostSession(store);
    if (hasEnded) dispatch(resetCustomerData());
    if (isOn('splashscreen')) dispatch(resetToWelcomeScreen());
  } finally {
    dispatch(fetchEventsConfigRequest());
  }
}

/** Opens the first page at the start. Each return to the app checks the version and the session again. Never fails. */
export async function redirectToDashBoardIfConnected(store: AppStore, occasion: Occasion) {
  const { dispatch, getState } = store;
  // The system has drawn the app anew while the script went on running, so the customer is still signed in.
  if (occasion.isStartUp && isLoggedInSelector(getState())) {
    if (isOn('splashscreen')) dispatch(resetToDashboard());
    return;
  }

  try {
    await checkAppVersion();
  } catch (error) {
    const isOutdated = asError(error).message === VERSION_OUT_OF_DATE;
    // The next return to the app checks the version again.
    if (isOn('splashscreen') || (isOutdated && !arePagesHeld())) dispatch(resetToWelcomeScreen());
    return;
  }

  if ((await needsOnboarding()) && isOn('splashscreen')) {
    dispatch(resetToOnboarding());
    return;
  }

  const token = heldToken();
  if (!token) {
    dispatch(fetchEventsConfigRequest());
    if (isOn('splashscreen')) dispatch(resetToWelcomeScreen());
    else if (isInSignedInArea()) void leaveLostSession(store);
  } else if (occasion.isStartUp) {
    await resumeSession(store, token, occasion);
  } else {
    // A browser's Back button can show the sign-in page again as it was when the customer left for the help centre.
    const isSigningIn = isLoadingSelector(getState(), 'login');
    if (isOn('auth') && isLoggedInSelector(getState()) && !isSigningIn) dispatch(resetToDashboard());
    if (isOn('dashboard', 'timeline', 'notifications')) dispatch(fetchDashboardData());
  }
}
