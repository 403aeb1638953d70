import { platform } from '@/config/platform';
import { ignoringFailure, orElse } from '@/device/outcomes';
import { dialog } from '@/device/phone/dialog';
import { position } from '@/device/phone/position';
import { waitAtMost } from '@/device/timeLimit';
import type { MapPoint, MapRegion } from '@/device/vendors/maps/placeTypes';
import { t } from '@/i18n';

const FIX_TIME_LIMIT = 20_000;
const EXACT_FIX = { isHighAccuracy: true, maximumAge: 1000 };
const STREET_DELTA = 0.003;

export interface Asking {
  /** Doesn't ask the customer if the phone reports "unavailable". After "denied" or "blocked", asks all the same. */
  noPrompt: boolean;
}

/** Returns true in a browser, which asks for permission itself when the app reads the position. */
export async function checkLocationPermission({ noPrompt }: Asking) {
  if (!platform.isPhone) return true;
  const status = await position.permission();
  const asks = status === 'denied' || status === 'blocked' || (status === 'unavailable' && !noPrompt);
  return (asks ? await position.requestPermission() : status) === 'granted';
}

export const checkIfPermissionUndetermined = () =>
  orElse(false, async () => !platform.isPhone || (await position.permission()) === 'unavailable');

async function offerSettings() {
  const answer = await dialog.show({
    title: t('SignUp.DeliveryMap.locationDialogBox.title'),
    text: t('SignUp.DeliveryMap.locationDialogBox.message'),
    buttons: [t('no'), t('yes')],
    isDismissable: true,
  });
  if (answer === t('yes')) await position.openSettings();
}

/** Offers to open the settings if the location services of an Android phone are off. Doesn't wait for the answer. */
async function checkLocationServicesEnabled() {
  if (platform.os === 'android' && !(await orElse(true, position.areServicesOn))) ignoringFailure(offerSettings);
}

async function checkLocationIsFunctional(asking: Asking) {
  if (!(await checkLocationPermission(asking))) throw new Error('The position may not be read');
  await checkLocationServicesEnabled();
}

export async function getCurrentLocation(asking: Asking) {
  await checkLocationIsFunctional(asking);
  const fix = await waitAtMost(FIX_TIME_LIMIT, position.current(platform.os === 'android' ? {} : EXACT_FIX));
  if (!fix) throw new Error('No position came in time');
  return fix;
}

export const transformPositionToRegion = ({ latitude, longitude }: MapPoint): MapRegion => ({
  latitude,
  longitude,
  latitudeDelta: STREET_DELTA,
  longitudeDelta: STREET_DELTA,
});
