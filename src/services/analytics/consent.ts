import type { ConsentStatus } from '@/device/phone/trackingConsent';

/** A system without a consent prompt counts as consent. */
export const allowsTracking = (status: ConsentStatus) => status === 'authorized' || status === 'unavailable';
