import {
  getTrackingPermissionsAsync,
  isAvailable,
  type PermissionResponse,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';

import { platform } from '@/config/platform';

import { orElse } from '../outcomes';
import type { ConsentStatus, TrackingConsent } from './trackingConsent';
import { untilActive } from './untilActive';

const statuses: Record<string, ConsentStatus> = { undetermined: 'not-determined', granted: 'authorized' };

const ask = (question: () => Promise<PermissionResponse>) =>
  orElse<ConsentStatus>('denied', async () => {
    if (platform.os !== 'ios' || !isAvailable()) return 'unavailable';
    return statuses[(await question()).status] ?? 'denied';
  });

export const trackingConsent: TrackingConsent = {
  status: () => ask(getTrackingPermissionsAsync),
  prompt: () =>
    ask(async () => {
      // iOS shows the prompt only while the app is active. Otherwise it returns at once, without the customer's answer.
      await untilActive();
      return requestTrackingPermissionsAsync();
    }),
};
