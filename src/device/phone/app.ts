import { version } from '../../../package.json';
import { recordCall } from '../standIns/preview';

export interface InstalledApp {
  version: () => string | null;
  bundleId: () => string;
  /** The app's page in the store of the running system. `storeId` is its id in the iOS store. */
  storePage: (storeId: string) => string;
}

export const app: InstalledApp = {
  version: () => recordCall('app.version', [], () => version),
  bundleId: () => recordCall('app.bundleId', [], () => 'app.zorbik.preview'),
  storePage: storeId => recordCall('app.storePage', [storeId], () => `https://apps.apple.com/app/id${storeId}`),
};
