import { AppConfig } from '@/config';
import { platform } from '@/config/platform';

import { recordCall } from '../standIns/preview';
import type { MapPoint } from '../vendors/maps/placeTypes';

interface FixOptions {
  isHighAccuracy?: boolean;
  /** A position that is at most this many milliseconds old will do. */
  maximumAge?: number;
}

/** Where the device is. */
export interface Position {
  /** "granted", "limited", "denied" while the phone still asks its owner, "blocked" or "unavailable". Never asks. */
  permission: () => Promise<string>;
  requestPermission: () => Promise<string>;
  areServicesOn: () => Promise<boolean>;
  /** Android's page of the location services. */
  openSettings: () => Promise<void>;
  /** Has no time limit. */
  current: (options: FixOptions) => Promise<MapPoint>;
  /** Gives the function that ends the watch. */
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
