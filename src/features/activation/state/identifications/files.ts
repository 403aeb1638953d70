import type { Identification } from '@/platform';

// The platform recognizes the two pictures of a check by these names, which contain the time when the check began.

export const SENT_AS = 'image/png';

/** Stored instead of a picture if `canBypassIDCheck` lets the check go on without one. */
export const STAND_IN_PICTURE = 'base64image';

export const documentName = (timestamp: number) => `CERTIFICATE_${timestamp}`;
export const selfieName = (timestamp: number) => `SELFIE_${timestamp}`;

export const selfieRecord = (timestamp: number): Identification => ({
  contentMediaType: SENT_AS,
  identificationType: 'SELFIE',
  identificationId: selfieName(timestamp),
});
