import { appState } from '@/device/appState';
import { deepLinks } from '@/device/deepLinks';
import { launchScreen } from '@/device/launchScreen';
import type { Unsubscribe } from '@/device/listeners';
import { ignoringFailure } from '@/device/outcomes';
import { push } from '@/device/push';
import { systemLinks } from '@/device/systemLinks';
import { platformEvents, tokenRestored } from '@/platform';
import { resetToWelcomeScreen } from '@/services/navigation';
import { resetCustomerData, type AppStore } from '@/services/store';

import { followLink, pathOfServiceLink } from './followLink';
import { redirectToDashBoardIfConnected } from './redirect';
import { urlToPath } from './urls';

const SPLASH_TIME = 3000;

/** A push service that hasn't answered by then has no link. */
const PUSH_PATIENCE = 1500;

const openingUrl = () =>
  new Promise<string | null>(resolve => {
    const timer = setTimeout(() => resolve(null), PUSH_PATIENCE);
    void push
      .initialUrl()
      .then(resolve)
      .finally(() => clearTimeout(timer));
  });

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

/** Leads from the splash to the first screen, and from then on hears links, refused tokens and returns to the app. */
export function startRouting(store: AppStore): Unsubscribe {
  let isStopped = false;
  let splashTimer: ReturnType<typeof setTimeout> | undefined;

  async function leaveSplash() {
    const [url] = await Promise.all([openingUrl(), tokenRestored]);
    if (url && !isStopped) await followLink(store, urlToPath(url));
    if (isStopped) return;
    const timeLeft = Math.max(0, SPLASH_TIME - launchScreen.timeShown());
    splashTimer = setTimeout(() => void redirectToDashBoardIfConnected(store, { isStartUp: true }), timeLeft);
  }

  ignoringFailure(launchScreen.hide);
  const subscriptions = [
    deepLinks.subscribe((error, data) => void followLink(store, pathOfServiceLink(error, data))),
    systemLinks.subscribe(url => void followLink(store, urlToPath(url))),
    platformEvents.on('UNAUTHORIZED_REQUEST', () => endRefusedSession(store)),
    onReturnToForeground(() => void redirectToDashBoardIfConnected(store, { isStartUp: false })),
  ];
  void leaveSplash();

  return () => {
    isStopped = true;
    clearTimeout(splashTimer);
    subscriptions.forEach(unsubscribe => unsubscribe());
  };
}
