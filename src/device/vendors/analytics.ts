import { platform } from '@/config/platform';

import { recordedOnly } from '../standIns/standIns';

export type EventParams = Readonly<Record<string, string | number | boolean | null | undefined>>;

export interface Analytics {
  /** Whether this build has the settings for analytics and crash reports. */
  isPresent: () => boolean;
  logEvent: (name: string, params?: EventParams) => void;
  setUserId: (id: string | null) => void;
}

export const analytics: Analytics = {
  isPresent: () => platform.isPreview,
  logEvent: recordedOnly('analytics.logEvent'),
  setUserId: recordedOnly('analytics.setUserId'),
};
