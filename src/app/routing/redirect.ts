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
  isAtTheDoor,
  isDrawnBehindSplash,
  isOn,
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
  /** The splash still has time left, in which the dashboard can be drawn behind it. */
  isAhead?: boolean;
}

/** In milliseconds. With less of the splash left, uncovering the page would take longer than the draw gains. */
const WORTH_DRAWING = 300;

async function drawUntilSplashEnds() {
  if (splashTimeLeft() < WORTH_DRAWING) return splashEnd();
  drawBehind('connected');
  // Otherwise the back key would take the splash away.
  const releaseKey = backKey.subscribe(isDrawnBehindSplash);
  await splashEnd();
  releaseKey();
}

async function resumeSession(store: AppStore, token: string, { isAhead }: Occasion) {
  const { dispatch, getState } = store;
  const session = tokenSession();
  const isSigningInByHand = () => isLoadingSelector(getState(), 'login') || isLoggedInSelector(getState());
  const isOvertaken = () => session !== tokenSession() || isSigningInByHand();
  const mayOpen = () => isLoggedInSelector(getState()) && isAtTheDoor();
  try {
    // A dead token is dealt with below, so that it doesn't close a page that a link has opened.
    const { externalId } = await velmora.getCustomer({ bypassUnauthorizedRequestCheck: true });
    if (isOvertaken()) {
      // The sign-in began before the system drew the app anew, and its form has gone.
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

/** Decides the first screen, and looks again at each return to the foreground. Never fails. */
export async function redirectToDashBoardIfConnected(store: AppStore, occasion: Occasion) {
  const { dispatch, getState } = store;
  // The system has drawn the app anew over the living script: its session goes on.
  if (occasion.isStartUp && isLoggedInSelector(getState())) {
    if (isOn('splashscreen')) dispatch(resetToDashboard());
    return;
  }

  try {
    await checkAppVersion();
  } catch (error) {
    const isOutdated = asError(error).message === VERSION_OUT_OF_DATE;
    // The next return asks again.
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
    // A browser's Back can bring the sign-in page back as it was left for the help centre.
    const isSigningIn = isLoadingSelector(getState(), 'login');
    if (isOn('auth') && isLoggedInSelector(getState()) && !isSigningIn) dispatch(resetToDashboard());
    if (isOn('dashboard', 'timeline', 'notifications')) dispatch(fetchDashboardData());
  }
}
