import type { Identification } from '@/platform';

// How the platform knows the two pictures of one check: by the time at which it began.

export const SENT_AS = 'image/png';

/** Stored for a picture where `canBypassIDCheck` lets the check go on without one. */
export const STAND_IN_PICTURE = 'base64image';

export const documentName = (timestamp: number) => `CERTIFICATE_${timestamp}`;
export const selfieName = (timestamp: number) => `SELFIE_${timestamp}`;

export const selfieRecord = (timestamp: number): Identification => ({
  contentMediaType: SENT_AS,
  identificationType: 'SELFIE',
  identificationId: selfieName(timestamp),
});
