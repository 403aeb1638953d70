import { platform } from '@/config/platform';

import { recordedOnly } from '../standIns/standIns';

export type EventParams = Readonly<Record<string, string | number | boolean | null | undefined>>;

export interface Analytics {
  /** Whether this build has the settings for analytics and crash reports. */
  isPresent: () => boolean;
  /**
   * Whether the service may collect anything, also by itself, such as the first opening of the app. Until the first
   * call it may not (firebase.json). It remembers the last answer after a restart.
   */
  allow: (isAllowed: boolean) => void;
  logEvent: (name: string, params?: EventParams) => void;
  setUserId: (id: string | null) => void;
}

export const analytics: Analytics = {
  isPresent: () => platform.isPreview,
  allow: recordedOnly('analytics.allow'),
  logEvent: recordedOnly('analytics.logEvent'),
  setUserId: recordedOnly('analytics.setUserId'),
};
