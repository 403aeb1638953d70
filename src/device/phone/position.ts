import { AppConfig } from '@/config';
import { platform } from '@/config/platform';

import { recordCall } from '../standIns/preview';
import type { MapPoint } from '../vendors/maps/placeTypes';

interface FixOptions {
  isHighAccuracy?: boolean;
  /** How old the position may be, in milliseconds. */
  maximumAge?: number;
}

/** Where the device is. */
export interface Position {
  /** "granted", "limited", "denied" (the phone can still ask), "blocked" or "unavailable". Doesn't ask the customer. */
  permission: () => Promise<string>;
  requestPermission: () => Promise<string>;
  areServicesOn: () => Promise<boolean>;
  /** Opens Android's settings for the location services. */
  openSettings: () => Promise<void>;
  /** Returns the position. Has no time limit of its own. */
  current: (options: FixOptions) => Promise<MapPoint>;
  /** Calls `listener` with each new position. Returns the function that ends this. */
  watch: (listener: (point: MapPoint) => void) => () => void;
}

const askBrowser = ({ isHighAccuracy, maximumAge }: FixOptions) =>
  new Promise<MapPoint>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, {
      enableHighAccuracy: isHighAccuracy,
      maximumAge,
    }),
  );

export const position: Position = {
  permission: async () => recordCall('position.permission', [], () => 'granted'),
  requestPermission: async () => recordCall('position.requestPermission', [], () => 'granted'),
  areServicesOn: async () => recordCall('position.areServicesOn', [], () => true),
  openSettings: async () => recordCall('position.openSettings', [], () => undefined),
  current: async options =>
    platform.isPhone ? recordCall('position.current', [options], () => AppConfig.defaultLocation) : askBrowser(options),
  watch(listener) {
    if (platform.isPhone) {
      recordCall('position.watch', [], () => undefined);
      return () => recordCall('position.stopWatch', [], () => undefined);
    }
    const watch = navigator.geolocation.watchPosition(({ coords }) => listener(coords));
    return () => navigator.geolocation.clearWatch(watch);
  },
};
