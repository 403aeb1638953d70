import HMSMap, { type CameraPosition } from '@hmscore/react-native-hms-map';
import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { StreetMapProps } from './mapTypes';
import type { MapPoint } from './placeTypes';

const ZOOM = 19;

/** The library's types leave out the methods of its view. */
type View = HMSMap & { setCameraPosition: (camera: CameraPosition) => void };

const cameraOn = ({ latitude, longitude }: MapPoint) => ({ target: { latitude, longitude }, zoom: ZOOM });

/** In a file of its own, so that the library runs only if this map is drawn. It looks for its native view at once. */
export function HuaweiMap({ initialRegion, position, onReady, onSettle, ref }: StreetMapProps) {
  const view = useRef<View>(null);
  const [firstCamera] = useState(cameraOn(initialRegion));
  useImperativeHandle(ref, () => ({ moveTo: region => view.current?.setCameraPosition(cameraOn(region)) }), []);
  return (
    <HMSMap
      ref={view}
      camera={firstCamera}
      myLocationEnabled={position !== undefined}
      myLocationButtonEnabled={false}
      onMapReady={() => onReady()}
      onCameraIdle={({ nativeEvent }) => onSettle(nativeEvent.target)}
      style={StyleSheet.absoluteFill}
    />
  );
}
