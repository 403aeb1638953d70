import { platform } from '@/config/platform';

import { orElse } from '../outcomes';
import { recordCall } from '../standIns/preview';

/** "unavailable" means that the system has no such prompt. A failure counts as "denied". */
export type ConsentStatus = 'not-determined' | 'authorized' | 'unavailable' | 'denied';

export interface TrackingConsent {
  status: () => Promise<ConsentStatus>;
  prompt: () => Promise<ConsentStatus>;
}

const answer = (name: string) => () =>
  orElse('denied', () => recordCall(name, [], (): ConsentStatus => (platform.isPreview ? 'authorized' : 'denied')));

export const trackingConsent: TrackingConsent = {
  status: answer('trackingConsent.status'),
  prompt: answer('trackingConsent.prompt'),
};
