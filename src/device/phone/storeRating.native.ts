import { isAvailableAsync, requestReview } from 'expo-store-review';
import { Linking } from 'react-native';

import { platform } from '@/config/platform';

import { orElse } from '../outcomes';
import type { RatingOptions, StoreRating } from './storeRating';

async function askInApp() {
  const isAvailable = await isAvailableAsync();
  if (isAvailable) await requestReview();
  return isAvailable;
}

function storePage({ appleAppId, googlePackageName }: RatingOptions) {
  if (platform.os === 'ios') return appleAppId && `https://apps.apple.com/app/id${appleAppId}?action=write-review`;
  return googlePackageName && `https://play.google.com/store/apps/details?id=${googlePackageName}`;
}

async function open(page: string | undefined) {
  if (page) await Linking.openURL(page);
  return Boolean(page);
}

async function rate(options: RatingOptions) {
  if (platform.os === 'android' && options.preferredAndroidStore === 'appGallery') return open(options.appGalleryUrl);
  return (await orElse(false, askInApp)) || open(storePage(options));
}

export const storeRating: StoreRating = { prompt: options => orElse(false, () => rate(options)) };
