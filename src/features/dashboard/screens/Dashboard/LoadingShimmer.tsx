import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { Shimmer, useThemeColors } from '@/kit';
import { useIsLoading } from '@/services/store';

const THREE = [0, 1, 2];

/** The ground of these bars has the colour that a resting bar has by itself. */
function Bar(props: ComponentProps<typeof Shimmer>) {
  const { dark, colors } = useThemeColors();
  const backgroundColor = dark ? colors.backgroundLight : 'rgba(255, 255, 255, 0.7)';
  return <Shimmer {...props} style={[{ backgroundColor }, props.style]} />;
}

/** Holds the place of the line's cards while the lines or the deliveries are read. */
export function LoadingShimmer() {
  const { colors } = useThemeColors();
  const isLoadingSubscription = useIsLoading('fetchAllSubscriptions');
  const isLoadingDeliveryResources = useIsLoading('getDeliveryResources');
  if (!isLoadingSubscription && !isLoadingDeliveryResources) return null;

  const ground = [styles.ground, { backgroundColor: colors.shimmerBackground }];
  return (
    <View accessible role="progressbar" aria-label={t('loading')} style={styles.blocks}>
      <View style={[ground, styles.plan]}>
        <View style={styles.ends}>
          <Bar width={87} height={15} />
          <Bar width={87} height={15} />
        </View>
        <Bar width={130} height={10} mt={9} mb={10} />
        {THREE.map(row => (
          <Bar key={row} height={50} mb={8} />
        ))}
        <View style={styles.buttons}>
          <Bar height={30} borderRadius={30} style={styles.share} />
          <Bar height={30} borderRadius={30} style={styles.share} />
        </View>
      </View>
      <View style={styles.tiles}>
        {THREE.map(tile => (
          <View key={tile} style={[ground, styles.share, styles.tile]}>
            <Bar width={48} height={48} borderRadius={24} />
            <Bar width={80} height={16} mt={9} />
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 10 },
  ground: { borderRadius: 10 },
  share: { flex: 1 },
  plan: { padding: 10, paddingBottom: 12 },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
  buttons: { flexDirection: 'row', gap: 16 },
  tiles: { flexDirection: 'row', gap: 10 },
  tile: { alignItems: 'center', paddingVertical: 18 },
});
