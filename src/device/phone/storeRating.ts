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
  /** Asks for a rating inside the app if the system can, or else opens the store. Returns whether that worked. */
  prompt: (options: RatingOptions) => Promise<boolean>;
}

export const storeRating: StoreRating = {
  prompt: options => orElse(false, () => recordCall('storeRating.prompt', [options], () => platform.isPreview)),
};
