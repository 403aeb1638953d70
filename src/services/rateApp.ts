import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { device } from '@/device/phone/device';
import { dialog } from '@/device/phone/dialog';
import { storage } from '@/device/phone/storage';
import { storeRating, type RatingOptions } from '@/device/phone/storeRating';
import { dayjs, t } from '@/i18n';
import { tokenSession } from '@/platform';

import { trackAnalyticsEvent } from './analytics';
import { watchOwnSteps } from './navigation';
import { Toast } from './toast';
import { takeTurn } from './turns';

const LAST_RATING = 'HAVE_RATED_APP';
const MONTHS_BETWEEN_RATINGS = 3;

async function isRatingDue() {
  const stored = await storage.get(LAST_RATING);
  if (stored === null) return true;
  const lastRating = Number(stored);
  if (!Number.isFinite(lastRating)) {
    // Don't ask this time, but remove the entry. Otherwise the customer would never be asked again.
    await storage.remove(LAST_RATING);
    throw new Error(`${LAST_RATING} holds no time`);
  }
  return dayjs().subtract(MONTHS_BETWEEN_RATINGS, 'month').isAfter(lastRating);
}

const ratingOptions = (hasHuaweiServices: boolean): RatingOptions => ({
  appleAppId: AppConfig.envConfig.APP_STORE_ID,
  googlePackageName: AppConfig.envConfig.APP_IDENTIFIER,
  preferredAndroidStore: hasHuaweiServices ? 'appGallery' : 'google',
  appGalleryUrl: AppConfig.APP_GALLERY_URL,
});

/** Asks the customer on Android whether she wants to rate the app, before the store's own prompt. */
export async function wantsToRate() {
  const answer = await dialog.show({
    title: t('AppRating.title'),
    text: t('AppRating.message'),
    buttons: [t('AppRating.rateNow')],
    isDismissable: true,
  });
  return answer !== null;
}

async function askForRating() {
  const options = ratingOptions(await device.hasHuaweiServices());
  if (!(await isRatingDue())) return;
  if (platform.os === 'android') {
    if (!(await wantsToRate())) return;
    if (options.preferredAndroidStore === 'appGallery' && !options.appGalleryUrl) {
      return Toast.showError(t('error.webError'));
    }
  }
  if (!(await storeRating.prompt(options))) return;
  trackAnalyticsEvent('have_rated_app');
  await storage.set(LAST_RATING, JSON.stringify(Date.now()));
}

let isWanted = false;

/**
 * Call this after a success. It asks the customer to rate the app in its store, unless she has done so lately, or opens
 * another page before the question can show. Returns at once, and never throws.
 */
export function rateApp() {
  if (!platform.isPhone || !AppConfig.showAppRatingPrompt || isWanted) return;
  isWanted = true;
  const session = tokenSession();
  const hasGoneOn = watchOwnSteps();
  takeTurn('rating', async () => {
    if (session === tokenSession() && !hasGoneOn()) await askForRating();
  })
    .catch((error: unknown) => console.info('[rateApp]', error))
    .finally(() => (isWanted = false));
}
