import { getLocales } from 'expo-localization';
import { getDeviceId, getModel, getSystemVersion, getUniqueId, hasHms } from 'react-native-device-info';

import { orElse, readOrNull } from '../outcomes';
import type { Device } from './device';

export const device: Device = {
  languageTag: () => readOrNull(() => getLocales()[0]?.languageTag),
  uniqueId: () => orElse<string | null>(null, getUniqueId),
  model: () => readOrNull(getModel),
  hardwareId: () => readOrNull(getDeviceId),
  systemVersion: () => readOrNull(getSystemVersion),
  hasHuaweiServices: () => orElse(false, hasHms),
};
