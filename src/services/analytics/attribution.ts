import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { ignoringFailure } from '@/device/outcomes';
import type { EventParams } from '@/device/vendors/analytics';
import { attribution } from '@/device/vendors/attribution';

import { getAppsFlyerEventName, transformEventParams } from './trackingPlan';

const CONSENT_WAIT_SECONDS = 10;
const DEVICE_ID_DELAY = 3000;

let hasStarted = false;

export const isAppsFlyerInitialized = () => hasStarted;

const getAppsFlyerConfig = () => ({
  environment: AppConfig.env,
  isDebug: AppConfig.APPSFLYER_IS_DEBUG ?? false,
  isInitialized: hasStarted,
});

const getAppsFlyerId = () => attribution.deviceId();

export async function initAppsFlyer() {
  const devKey = AppConfig.APPSFLYER_DEV_KEY;
  if (!devKey) {
    console.warn('Attribution is off: this build has no developer key');
    throw new Error('AppsFlyer credentials not configured');
  }
  const { isDebug } = getAppsFlyerConfig();
  const answer = await attribution.start({
    devKey,
    isDebug,
    appId: platform.os === 'web' ? undefined : AppConfig.APPSFLYER_APP_ID?.[platform.os],
    onInstallConversionDataListener: true,
    onDeepLinkListener: true,
    timeToWaitForATTUserAuthorization: CONSENT_WAIT_SECONDS,
  });
  hasStarted = true;
  if (isDebug) {
    const logDeviceId = async () => console.info('Attribution device id', await getAppsFlyerId());
    setTimeout(() => ignoringFailure(logDeviceId), DEVICE_ID_DELAY);
  }
  return answer;
}

/** Sends an event. Drops it if attribution hasn't started yet. */
export async function logAppsFlyerEvent(name: string, params: EventParams = {}) {
  if (!hasStarted) {
    console.warn(`Attribution has not started, so "${name}" is skipped`);
    return { status: 'skipped', reason: 'SDK not initialized' };
  }
  return attribution.logEvent(getAppsFlyerEventName(name), transformEventParams(name, params));
}

export async function setAppsFlyerUserId(userId: string | number | undefined) {
  if (!userId) throw new Error('userId is required');
  return attribution.setUserId(String(userId));
}

export const forgetAppsFlyerUser = async () => hasStarted && attribution.setUserId('');

type Listener = (data: unknown) => void;

const logging =
  (subject: string, listener?: Listener): Listener =>
  data => {
    console.info(subject, data);
    listener?.(data);
  };

export const onInstallConversionData = (listener?: Listener) =>
  attribution.onConversionData(logging('Install conversion', listener));

export const onDeepLink = (listener?: Listener) => attribution.onDeepLink(logging('Attribution link', listener));

export const anonymizeUser = (isOn: boolean) => attribution.anonymize(isOn);

export const stopAppsFlyer = (isStopped: boolean) => attribution.stop(isStopped);
