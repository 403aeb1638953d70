import type { Ref } from 'react';

import type { MapPoint, MapRegion } from './placeTypes';

export type MapKind = 'standard' | 'huawei';

export interface MapHandle {
  moveTo: (region: MapRegion) => void;
}

/** A map fills its parent. */
export interface StreetMapProps {
  kind: MapKind;
  initialRegion: MapRegion;
  /** Where the device is, while that is being followed. */
  position?: MapPoint;
  /** For the drawn map of a browser; a phone's own has its system's. */
  label: string;
  isDark: boolean;
  /** Something lies over it, so the keyboard passes it by. */
  isCovered?: boolean;
  onReady: () => void;
  /** The centre at the end of a movement, also of one that `moveTo` has made. */
  onSettle: (centre: MapPoint | MapRegion) => void;
  onTouch?: () => void;
  ref?: Ref<MapHandle>;
}
