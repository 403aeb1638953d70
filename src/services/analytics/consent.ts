import { trackingConsent, type ConsentStatus } from '@/device/phone/trackingConsent';

/** A system without a consent prompt counts as consent. */
export const allowsTracking = (status: ConsentStatus) => status === 'authorized' || status === 'unavailable';

/** Returns whether the customer allows tracking. Asks her if she hasn't decided yet. */
export async function askForConsent() {
  const status = await trackingConsent.status();
  return allowsTracking(status === 'not-determined' ? await trackingConsent.prompt() : status);
}
