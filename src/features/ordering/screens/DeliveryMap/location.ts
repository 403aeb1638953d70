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
  /** Leaves a customer alone whose phone has no position to give. Any other who hasn't allowed it is asked all the same. */
  noPrompt: boolean;
}

/** A browser asks by itself, when the position is read. */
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

/** Doesn't wait for the customer's answer. */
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
