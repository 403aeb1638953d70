import { platform } from '@/config/platform';

import { orElse } from '../outcomes';
import { recordCall } from '../standIns/preview';

export interface RatingOptions {
  appleAppId?: string;
  googlePackageName?: string;
  preferredAndroidStore: 'google' | 'appGallery';
  appGalleryUrl?: string;
}

export interface StoreRating {
  /** Asks within the app where the system can, else opens the store. Tells whether that worked, and never fails. */
  prompt: (options: RatingOptions) => Promise<boolean>;
}

export const storeRating: StoreRating = {
  prompt: options => orElse(false, () => recordCall('storeRating.prompt', [options], () => platform.isPreview)),
};
