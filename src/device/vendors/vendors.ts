import { AppConfig } from '@/config';
import { hasPushService } from '@/config/phoneSettingsShape';
import { platform } from '@/config/platform';

import { ignoringFailure } from '../outcomes';

const system = platform.os === 'ios' ? 'ios' : 'android';

/** Which vendors this phone build has settings for. The native projects leave the others out, so don't call them. */
export const vendors = {
  hasPush: () => hasPushService(AppConfig, system),
  hasChat: () => Boolean(AppConfig.ZENDESK_CHANNEL_KEY?.[system]),
  hasCloud: () => Boolean(AppConfig.GOOGLE_SERVICES_FILE?.[system]),
  hasAppEvents: () => Boolean(AppConfig.FACEBOOK_APP_ID && AppConfig.FACEBOOK_CLIENT_TOKEN),
  hasDeepLinks: () => Boolean(AppConfig.envConfig.BRANCH_API_KEY),
};

/** Returns a function that runs a vendor's call and ignores its failure. Without the vendor it does nothing. */
export const quietCaller = (hasVendor: () => boolean) => (call: () => unknown) =>
  ignoringFailure(() => hasVendor() && call());
