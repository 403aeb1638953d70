import {
  Accuracy,
  getCurrentPositionAsync,
  getLastKnownPositionAsync,
  hasServicesEnabledAsync,
  watchPositionAsync,
} from 'expo-location';
import { Linking } from 'react-native';
import { checkMultiple, PERMISSIONS, requestMultiple, type PermissionStatus } from 'react-native-permissions';

import { platform } from '@/config/platform';

import { ignoringFailure, orElse } from '../outcomes';
import type { Position } from './position';

const { ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION } = PERMISSIONS.ANDROID;

/** Android may ignore a request for the exact position alone, and the customer may allow only the approximate one. */
const wanted = () =>
  platform.os === 'ios' ? [PERMISSIONS.IOS.LOCATION_WHEN_IN_USE] : [ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION];

function bestOf(answers: Record<string, PermissionStatus>) {
  const statuses = Object.values(answers);
  return statuses.find(status => status === 'granted') ?? statuses[0] ?? 'unavailable';
}

/** The app has its own dialog for location services that are switched off. */
const withoutDialog = { mayShowUserSettingsDialog: false };

export const position: Position = {
  permission: async () => bestOf(await checkMultiple(wanted())),
  requestPermission: async () => bestOf(await requestMultiple(wanted())),
  areServicesOn: () => hasServicesEnabledAsync(),
  openSettings: () => Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS'),
  async current({ isHighAccuracy, maximumAge }) {
    const recent = maximumAge ? await getLastKnownPositionAsync({ maxAge: maximumAge }) : null;
    const accuracy = isHighAccuracy ? Accuracy.High : Accuracy.Balanced;
    return (recent ?? (await getCurrentPositionAsync({ ...withoutDialog, accuracy }))).coords;
  },
  watch(listener) {
    const started = orElse(null, () => watchPositionAsync(withoutDialog, ({ coords }) => listener(coords)));
    return () => ignoringFailure(async () => (await started)?.remove());
  },
};
