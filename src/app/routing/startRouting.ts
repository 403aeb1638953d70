import { platform } from '@/config/platform';
import { showInAddress } from '@/device/browser/addressBar';
import type { Unsubscribe } from '@/device/listeners';
import { ignoringFailure, orElse } from '@/device/outcomes';
import { appState } from '@/device/phone/appState';
import { launchScreen } from '@/device/phone/launchScreen';
import { systemLinks } from '@/device/phone/systemLinks';
import { waitAtMost } from '@/device/timeLimit';
import { deepLinks, type DeepLinkData } from '@/device/vendors/deepLinks';
import { push } from '@/device/vendors/push';
import { deeplinkSelector } from '@/features/dashboard/state';
import { heldToken, platformEvents, tokenRestored } from '@/platform';
import { afterPaint } from '@/services/afterPaint';
import { onStep } from '@/services/navigation';
import type { AppStore } from '@/services/store';
import { PasswordService } from '@/services/validation/PasswordService';

import { followLink, pathOfServiceLink } from './followLink';
import { linkToOpenPage } from './linkToOpenPage';
import { leaveLostSession } from './lostSession';
import { prepareTaps } from './prepareTaps';
import { needsOnboarding, redirectToDashBoardIfConnected } from './redirect';
import { fillSplashTime, splashEnd, splashTimeLeft } from './splashTime';
import { urlToPath } from './urls';

/** In milliseconds. If the push service hasn't answered by then, the start goes on without its link. */
const PUSH_PATIENCE = 1500;

function onReturnToForeground(listener: () => void) {
  let last = appState.current();
  return appState.subscribe(status => {
    if (status === 'active' && last !== 'active') listener();
    last = status;
  });
}

/** Returns whether the dashboard will surely be the first page, so that it can be drawn before the splash ends. */
async function isDashboardCertain({ getState }: AppStore) {
  const time = splashTimeLeft();
  const isReady = time > 0 && (await waitAtMost(time, fillSplashTime()));
  return Boolean(isReady) && !deeplinkSelector(getState()) && !(await needsOnboarding());
}

function nameOpenPage() {
  const link = linkToOpenPage();
  if (link !== undefined) afterPaint(() => showInAddress(link));
}

const drawn = new WeakSet<AppStore>();

/** Opens the first page after the splash. From then on it follows links, ended sessions and returns to the app. */
export function startRouting(store: AppStore): Unsubscribe {
  let isStopped = false;
  // After a restart by the app itself, the phone and the deep-link service report the last link once more.
  const isRestart = orElse(false, launchScreen.takeRestart);

  // When iOS opens another window later, it reports once more the link that started the script.
  const isTold = platform.os === 'ios' && drawn.has(store);
  drawn.add(store);

  const openingLink = async () => (isTold || (await isRestart) ? null : push.initialUrl());

  async function followServiceLink(error: string | null, data?: DeepLinkData) {
    if (data?.['+rn_cached_initial_event'] && (await isRestart)) return;
    await followLink(store, pathOfServiceLink(error, data));
  }

  async function leaveSplash() {
    const [url] = await Promise.all([waitAtMost(PUSH_PATIENCE, openingLink()), tokenRestored]);
    if (url && !isStopped) await followLink(store, urlToPath(url));
    const isAhead = !url && (await isDashboardCertain(store));
    // Reading the word lists freezes a slow phone for seconds. Behind the splash nobody notices, but "Create account"
    // would hang. A browser would have to download the lists.
    if (!url && !heldToken() && !platform.isBrowser) ignoringFailure(PasswordService.load);
    if (!isAhead) await splashEnd();
    if (isStopped) return;
    await redirectToDashBoardIfConnected(store, { isStartUp: true, isAhead });
    ignoringFailure(() => prepareTaps(store));
  }

  ignoringFailure(launchScreen.hide);
  const subscriptions = [
    deepLinks.subscribe((error, data) => void followServiceLink(error, data)),
    systemLinks.subscribe(url => void followLink(store, urlToPath(url))),
    platformEvents.on('UNAUTHORIZED_REQUEST', () => void leaveLostSession(store)),
    onStep(nameOpenPage),
    onReturnToForeground(() => void redirectToDashBoardIfConnected(store, { isStartUp: false })),
  ];
  void leaveSplash();

  return () => {
    isStopped = true;
    subscriptions.forEach(unsubscribe => unsubscribe());
  };
}
