import { AppConfig } from '@/config';
import { hasPushService } from '@/config/phoneSettingsShape';
import { platform } from '@/config/platform';

import { ignoringFailure } from '../outcomes';

const system = platform.os === 'ios' ? 'ios' : 'android';

/** Which vendors a phone build was given the settings of. The others were not set up natively and must not be called. */
export const vendors = {
  hasPush: () => hasPushService(AppConfig, system),
  hasChat: () => Boolean(AppConfig.ZENDESK_CHANNEL_KEY?.[system]),
  hasCloud: () => Boolean(AppConfig.GOOGLE_SERVICES_FILE?.[system]),
  hasAppEvents: () => Boolean(AppConfig.FACEBOOK_APP_ID && AppConfig.FACEBOOK_CLIENT_TOKEN),
  hasDeepLinks: () => Boolean(AppConfig.envConfig.BRANCH_API_KEY),
};

/** For calls that are left out without their vendor, and whose failure is ignored. */
export const quietCaller = (hasVendor: () => boolean) => (call: () => unknown) =>
  ignoringFailure(() => hasVendor() && call());
