import { ignoringFailure } from '@/device/outcomes';

import { appsFlyerActivatedSelector } from '../events/slice';
import type { AppStore } from '../store/instance';
import { initAppsFlyer, onDeepLink, onInstallConversionData } from './attribution';
import { askForConsent } from './consent';

function start() {
  ignoringFailure(initAppsFlyer);
  // Don't wait for the start: the service calls these listeners as soon as it has started.
  ignoringFailure(onInstallConversionData);
  ignoringFailure(onDeepLink);
}

/** Asks for tracking consent, and then starts attribution once, as soon as the platform has switched it on. */
export async function startAttributionWhenAllowed(store: Pick<AppStore, 'getState' | 'subscribe'>) {
  if (!(await askForConsent())) return;

  const isSwitchedOn = () => appsFlyerActivatedSelector(store.getState());
  if (isSwitchedOn()) return start();
  const unsubscribe = store.subscribe(() => {
    if (!isSwitchedOn()) return;
    unsubscribe();
    start();
  });
}
