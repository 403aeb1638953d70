import {
  Accuracy,
  getCurrentPositionAsync,
  getLastKnownPositionAsync,
  hasServicesEnabledAsync,
  watchPositionAsync,
} from 'expo-location';
import { Linking } from 'react-native';
import { check, PERMISSIONS, request } from 'react-native-permissions';

import { platform } from '@/device/platform';

import { ignoringFailure, orElse } from '../outcomes';
import type { Position } from './position';

const wanted = () =>
  platform.os === 'ios' ? PERMISSIONS.IOS.LOCATION_WHEN_IN_USE : PERMISSIONS.ANDROID.ACCESS_FINE_LOCATION;

/** The app has its own dialog about services that are off. */
const withoutDialog = { mayShowUserSettingsDialog: false };

export const position: Position = {
  permission: () => check(wanted()),
  requestPermission: () => request(wanted()),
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
