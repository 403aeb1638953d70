import { ignoringFailure } from '@/device/outcomes';
import { trackingConsent } from '@/device/phone/trackingConsent';

import { appsFlyerActivatedSelector } from '../events/slice';
import type { AppStore } from '../store/instance';
import { initAppsFlyer, onDeepLink, onInstallConversionData } from './attribution';
import { allowsTracking } from './consent';

function start() {
  ignoringFailure(initAppsFlyer);
  // Don't wait for the start: the service calls these listeners as soon as it has started.
  ignoringFailure(onInstallConversionData);
  ignoringFailure(onDeepLink);
}

/** Asks for tracking consent, and then starts attribution once, as soon as the platform has switched it on. */
export async function startAttributionWhenAllowed(store: Pick<AppStore, 'getState' | 'subscribe'>) {
  const status = await trackingConsent.status();
  if (!allowsTracking(status === 'not-determined' ? await trackingConsent.prompt() : status)) return;

  const isSwitchedOn = () => appsFlyerActivatedSelector(store.getState());
  if (isSwitchedOn()) return start();
  const unsubscribe = store.subscribe(() => {
    if (!isSwitchedOn()) return;
    unsubscribe();
    start();
  });
}
