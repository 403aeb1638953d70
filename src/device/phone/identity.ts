import { platform } from '@/config/platform';

import { push } from '../vendors/push';
import { device } from './device';

const STORAGE_KEY = 'Drelm-web-id';
const ID_RANGE = 12345678;

function browserId() {
  try {
    const stored = localStorage.getItem(STORAGE_KEY);
    if (stored) return stored;
    const id = Math.floor(Math.random() * ID_RANGE).toString(16);
    localStorage.setItem(STORAGE_KEY, id);
    return id;
  } catch {
    // The storage is absent, blocked or full.
    return null;
  }
}

/** Returns the device's id. It begins with "web-" on phones too, because the platform knows devices by this form. */
export async function getDeviceUniqueId() {
  const id = platform.isPhone ? await device.uniqueId() : browserId();
  return `web-${id ?? 'id'}`;
}

/** Returns the device id for the customer's preferences. On a phone, the platform sends push messages to it. */
export async function getPreferenceDeviceId() {
  return platform.isPhone ? `${platform.os}-${await push.installationId()}` : getDeviceUniqueId();
}

interface DeviceInfo {
  deviceModel?: string | null;
  deviceVersion?: string | null;
  deviceId?: string | null;
}

export const getDeviceInfo = (): DeviceInfo =>
  platform.isPhone
    ? { deviceModel: device.model(), deviceVersion: device.systemVersion(), deviceId: device.hardwareId() }
    : {};
