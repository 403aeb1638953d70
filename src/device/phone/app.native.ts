import { getBundleId, getVersion } from 'react-native-device-info';

import { platform } from '@/config/platform';

import type { InstalledApp } from './app';

export const app: InstalledApp = {
  version() {
    const version = getVersion();
    return version && version !== 'unknown' ? version : null;
  },
  bundleId: getBundleId,
  storePage: storeId =>
    platform.os === 'ios'
      ? `https://apps.apple.com/app/id${storeId}`
      : `https://play.google.com/store/apps/details?id=${getBundleId()}`,
};
