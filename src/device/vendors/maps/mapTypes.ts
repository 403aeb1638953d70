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
  /** Where the device is, while the page follows it. */
  position?: MapPoint;
  /** The name of the map for screen readers in a browser. A phone's map has its own. */
  label: string;
  isDark: boolean;
  /** True while something lies over the map, so that the keyboard skips it. */
  isCovered?: boolean;
  onReady: () => void;
  /** Gets the map's centre after each movement, also after `moveTo`. */
  onSettle: (centre: MapPoint | MapRegion) => void;
  onTouch?: () => void;
  ref?: Ref<MapHandle>;
}
