import { platform } from '@/device/platform';

import { orElse } from '../outcomes';
import { recordCall } from '../standIns/preview';

export interface RatingOptions {
  appleAppId?: string;
  googlePackageName?: string;
  preferredAndroidStore: 'google' | 'appGallery';
  appGalleryUrl?: string;
  /** For systems without a store. */
  fallbackUrl?: string;
}

export interface StoreRating {
  /** Asks within the app where the system can, else opens the store. Tells whether that worked, and never fails. */
  prompt: (options: RatingOptions) => Promise<boolean>;
}

function openFallback({ fallbackUrl }: RatingOptions) {
  if (fallbackUrl) window.open(fallbackUrl, '_blank', 'noopener');
  return Boolean(fallbackUrl);
}

export const storeRating: StoreRating = {
  prompt: options =>
    orElse(false, () => recordCall('storeRating.prompt', [options], () => platform.isPreview || openFallback(options))),
};
