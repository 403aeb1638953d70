import { platform } from '@/config/platform';
import { ignoringFailure } from '@/device/outcomes';
import { trackingConsent } from '@/device/phone/trackingConsent';
import { analytics, type EventParams } from '@/device/vendors/analytics';
import { appEvents } from '@/device/vendors/appEvents';
import { crashReports } from '@/device/vendors/crashReports';
import { deepLinks } from '@/device/vendors/deepLinks';
import { push } from '@/device/vendors/push';

// Import these files directly. The indexes of `events` and `store` load the workers' helpers, which import this file.
import { appsFlyerActivatedSelector } from '../events/slice';
import { isRecord } from '../records';
import { getStore } from '../store/instance';
import { forgetAppsFlyerUser, logAppsFlyerEvent, setAppsFlyerUserId } from './attribution';
import { allowsTracking, askForConsent } from './consent';
import { BranchEvents, FacebookEvents } from './eventLists';
import { harmlessPartOf } from './eventParams';
import { shouldSendToAppsFlyer } from './trackingPlan';

const isAttributionOn = () => appsFlyerActivatedSelector(getStore()?.getState());

let isAnalyticsAllowed: boolean | undefined;

async function send(name: string, params: EventParams | undefined) {
  const isAllowed = !platform.isPhone || allowsTracking(await trackingConsent.status());
  if (platform.isPhone && isAllowed !== isAnalyticsAllowed) {
    isAnalyticsAllowed = isAllowed;
    analytics.allow(isAllowed);
  }
  if (platform.isPhone && isAllowed) {
    if (analytics.isPresent()) {
      analytics.logEvent(name, params);
      if (FacebookEvents.includes(name)) appEvents.log(name);
    }
    if (shouldSendToAppsFlyer(name) && isAttributionOn()) ignoringFailure(() => logAppsFlyerEvent(name, params));
  }
  if (BranchEvents.includes(name)) deepLinks.logEvent(name, isAllowed ? params : undefined);
}

/** Sends the event to each service that may have it. Returns at once, and never throws. */
export function trackAnalyticsEvent(name: string, params?: EventParams) {
  ignoringFailure(() => send(name, isRecord(params) ? harmlessPartOf(params) : undefined));
}

export function trackAnalyticsScreenView(routeName: string | undefined) {
  if (analytics.isPresent() && routeName) trackAnalyticsEvent(`scene_view_${routeName}`);
}

export function reportError(error: { message?: string; code?: string | number }) {
  const message = error.message || 'Unknown';
  const code = error.code || -1;
  trackAnalyticsEvent('custom_error', { message, code: String(code) });
  if (analytics.isPresent()) crashReports.recordError(code, message);
}

const hasConsent = async () =>
  analytics.isPresent() ? askForConsent() : allowsTracking(await trackingConsent.status());

/** Tells the services who the customer is, if she allows tracking. Never rejects. */
export async function logUser(userId: string) {
  if (!(await hasConsent())) return;
  if (analytics.isPresent()) {
    deepLinks.setIdentity(userId);
    analytics.setUserId(userId);
    crashReports.setUserId(userId);
    await push.optIn();
    appEvents.start();
  }
  if (isAttributionOn()) ignoringFailure(() => setAppsFlyerUserId(userId));
}

/**
 * Makes the services forget the customer. The push service learns who she is at each sign-in, even without consent, so
 * it must always forget her. The deep-link service forgets only a customer who was signed in: for a newcomer it would
 * lose the invitation that brought her.
 */
export function forgetUser(wasSignedIn: boolean) {
  if (wasSignedIn) deepLinks.logout();
  analytics.setUserId(null);
  crashReports.setUserId(null);
  ignoringFailure(() => push.setUserIdentifier(null));
  ignoringFailure(forgetAppsFlyerUser);
}

/** Crashes the app, so that testers can check whether crash reports arrive. */
export function crash() {
  if (!analytics.isPresent()) return;
  crashReports.log('Crash via CheatCode');
  crashReports.crash();
}
