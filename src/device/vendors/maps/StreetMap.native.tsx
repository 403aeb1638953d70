import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { hasGms } from 'react-native-device-info';
import MapView from 'react-native-maps';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';

import { orElse } from '../../outcomes';
import { device } from '../../phone/device';
import { HuaweiMap } from './HuaweiMap.native';
import type { MapKind, StreetMapProps } from './mapTypes';

/**
 * Returns the map that this phone can draw. On Android each map needs its maker's services on the phone. Besides,
 * Huawei's library is missing from a build without its service file, and Google's crashes without a key.
 */
export async function availableMap(): Promise<MapKind | null> {
  if (platform.os === 'ios') return 'standard';
  if (AppConfig.HUAWEI_SERVICES_FILE && (await device.hasHuaweiServices())) return 'huawei';
  return AppConfig.envConfig.GOOGLE_API_KEY && (await orElse(false, hasGms)) ? 'standard' : null;
}

function StandardMap({ initialRegion, position, isDark, onReady, onSettle, onTouch, ref }: StreetMapProps) {
  const view = useRef<MapView>(null);
  useImperativeHandle(ref, () => ({ moveTo: region => view.current?.animateToRegion(region) }), []);
  return (
    <MapView
      ref={view}
      initialRegion={initialRegion}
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
