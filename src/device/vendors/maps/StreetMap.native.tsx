import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { hasGms } from 'react-native-device-info';
import MapView from 'react-native-maps';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';

import { orElse } from '../../outcomes';
import { device } from '../../phone/device';
import { HuaweiMap } from './HuaweiMap.native';
import type { MapKind, StreetMapProps } from './mapTypes';
import type { MapRegion } from './placeTypes';

/**
 * Returns the map that this phone can draw. On Android each map needs its maker's services on the phone. Besides,
 * Huawei's library is missing from a build without its service file, and Google's crashes without a key.
 */
export async function availableMap(): Promise<MapKind | null> {
  if (platform.os === 'ios') return 'standard';
  if (AppConfig.HUAWEI_SERVICES_FILE && (await device.hasHuaweiServices())) return 'huawei';
  return AppConfig.envConfig.GOOGLE_API_KEY && (await orElse(false, hasGms)) ? 'standard' : null;
}

/** Returns the camera that shows this region on a map whose sides are at least this long, in points. */
function cameraOn({ latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion, side: number) {
  // At zoom 0 the globe is 256 points wide, and each further step doubles that.
  const zoom = Math.log2((360 / Math.max(latitudeDelta, longitudeDelta)) * (side / 256));
  return { center: { latitude, longitude }, zoom, heading: 0, pitch: 0 };
}

function StandardMap({ initialRegion, position, isDark, onReady, onSettle, onTouch, ref }: StreetMapProps) {
  const view = useRef<MapView>(null);
  const { width, height } = useWindowDimensions();
  const side = Math.min(width, height);
  // Google's map ends the app if it gets a region before it knows its own size. A camera needs no size.
  const usesCamera = platform.os === 'android';
  useImperativeHandle(ref, () => ({
    moveTo(region) {
      if (usesCamera) view.current?.animateCamera(cameraOn(region, side));
      else view.current?.animateToRegion(region);
    },
  }));
  return (
    <MapView
      ref={view}
      {...(usesCamera ? { initialCamera: cameraOn(initialRegion, side) } : { initialRegion })}
      showsUserLocation={position !== undefined}
      showsMyLocationButton={false}
      userInterfaceStyle={isDark ? 'dark' : 'light'}
      onMapReady={onReady}
      onRegionChangeComplete={region => onSettle(region)}
      onPress={onTouch}
      onPanDrag={onTouch}
      style={StyleSheet.absoluteFill}
    />
  );
}

export const StreetMap = (props: StreetMapProps) =>
  props.kind === 'huawei' ? <HuaweiMap {...props} /> : <StandardMap {...props} />;
