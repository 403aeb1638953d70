import { AppConfig } from '@/config';
import { platform, type PhoneSystem } from '@/config/platform';
import { askBeforeLeaving } from '@/device/browser/leaveQuestion';
import { endWithPage } from '@/device/browser/restoredPage';
import { ignoringFailure } from '@/device/outcomes';
import { appState } from '@/device/phone/appState';
import { fonts } from '@/device/phone/fonts';
import { pictureFiles } from '@/device/phone/pictureFiles';
import { chat } from '@/device/vendors/chat';
import { push } from '@/device/vendors/push';
import { keepReportingSessionEnds } from '@/features/account/state';
import { isPaymentRunningSelector } from '@/features/payments/state';
import { refreshTranslation } from '@/i18n';
import { startAttributionWhenAllowed, trackAnalyticsEvent } from '@/services/analytics';
import { leaveForgottenHelpCentre } from '@/services/chat';
import type { AppStore } from '@/services/store';

function startPhoneServices(system: PhoneSystem, store: AppStore) {
  pictureFiles.deleteAll();
  const answer = push.requestPermission();
  push.showInForeground();
  push.refreshToken();
  const channelKey = AppConfig.ZENDESK_CHANNEL_KEY?.[system];
  if (channelKey) ignoringFailure(() => chat.initialize(channelKey));
  // This asks the customer for a permission too, and iOS shows only one question at a time.
  ignoringFailure(() => answer.then(() => startAttributionWhenAllowed(store)));
}

const started = new WeakSet<AppStore>();

/** Starts the work that belongs to no page. It is started only once, and none of its failures stops the app. */
export function startUp(store: AppStore) {
  // React runs the caller's effect again in development, and when the system draws the app anew.
  if (started.has(store)) return;
  started.add(store);

  fonts.install();
  ignoringFailure(refreshTranslation);
  ignoringFailure(keepReportingSessionEnds);
  // A reload ends the session, and the customer wouldn't see how her purchase ends.
  askBeforeLeaving(() => isPaymentRunningSelector(store.getState()));
  endWithPage();
  ignoringFailure(leaveForgottenHelpCentre);
  if (platform.os !== 'web') startPhoneServices(platform.os, store);

  trackAnalyticsEvent('launch');
  appState.subscribe(status => {
    if (status === 'active') trackAnalyticsEvent('resume');
  });
}
