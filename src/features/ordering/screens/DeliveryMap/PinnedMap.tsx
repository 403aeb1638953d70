import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { StreetPlan } from '@/device/standIns/StreetPlan';
import type { MapKind, StreetMapProps } from '@/device/vendors/maps/mapTypes';
import { availableMap, StreetMap } from '@/device/vendors/maps/StreetMap';
import { t } from '@/i18n';
import { Icon, useThemeColors } from '@/kit';

const PIN = 44;
const PICTURE = 220;

/** The map with a pin at its centre. On a device without a map, shows a picture of one. */
export function PinnedMap(props: Pick<StreetMapProps, 'ref' | 'position' | 'isCovered' | 'onReady' | 'onSettle'>) {
  const { dark, colors } = useThemeColors();
  const [kind, setKind] = useState<MapKind | null>();
  useEffect(() => void availableMap().then(setKind), []);

  if (kind === undefined) return null;
  return (
    <View style={styles.area}>
      {kind ? (
        <StreetMap
          {...props}
          kind={kind}
          initialRegion={AppConfig.defaultLocation}
          label={t('SignUp.DeliveryMap.map')}
          isDark={dark}
          onTouch={platform.os === 'ios' ? Keyboard.dismiss : undefined}
        />
      ) : (
        <View style={[styles.picture, { borderColor: colors.textLightGray }]}>
          <StreetPlan isDark={dark} x={-230} y={-170} />
        </View>
      )}
      <View testID="pin" style={styles.pin}>
        <Icon name="location" size={PIN} color={colors.textPrimary} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { width: PICTURE, height: PICTURE, borderWidth: 1, borderRadius: PICTURE / 2, overflow: 'hidden' },
  pin: { position: 'absolute', bottom: '50%', alignSelf: 'center', pointerEvents: 'none' },
});
