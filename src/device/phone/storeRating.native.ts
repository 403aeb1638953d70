import Rate, { AndroidMarket } from 'react-native-rate';

import { orElse } from '../outcomes';
import type { RatingOptions, StoreRating } from './storeRating';

const rate = (options: RatingOptions) =>
  new Promise<boolean>(resolve =>
    Rate.rate(
      {
        AppleAppID: options.appleAppId ?? '',
        GooglePackageName: options.googlePackageName ?? '',
        preferredAndroidMarket:
          options.preferredAndroidStore === 'appGallery' && options.appGalleryUrl
            ? AndroidMarket.Other
            : AndroidMarket.Google,
        OtherAndroidURL: options.appGalleryUrl ?? '',
        preferInApp: options.preferInApp,
        openAppStoreIfInAppFails: options.openStoreIfInAppFails,
        fallbackPlatformURL: options.fallbackUrl ?? '',
      },
      success => resolve(Boolean(success)),
    ),
  );

export const storeRating: StoreRating = { prompt: options => orElse(false, () => rate(options)) };
