import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View, type RefreshControlProps } from 'react-native';

import { t } from '@/i18n';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import { VelmoraText } from '../text/VelmoraText';
import { useThemeColors } from '../theme/ThemeColors';
import { watchPullDown } from './pullDown';

const PULL_TO_REFRESH = 80;
const DISC = 40;
const RESTING_TOP = 16;

/** Pull to refresh in a browser, where React Native's own control does nothing. Its child is the list. */
export function RefreshControl({ refreshing, onRefresh, enabled = true, style, children }: RefreshControlProps) {
  const { colors } = useThemeColors();
  const area = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const [hasFocus, setHasFocus] = useState(false);

  const refresh = () => {
    if (!refreshing) onRefresh?.();
  };
  const onRelease = useEffectEvent((distance: number) => {
    setPulled(0);
    if (distance >= PULL_TO_REFRESH) refresh();
  });

  useEffect(() => {
    const element: unknown = area.current;
    if (!enabled || !(element instanceof HTMLElement)) return;
    return watchPullDown(element, { onMove: setPulled, onRelease: distance => onRelease(distance) });
  }, [enabled]);

  const progress = refreshing ? 1 : Math.min(pulled / PULL_TO_REFRESH, 1);
  const raised = [styles.raised, { backgroundColor: colors.card }];
  // The list passes a copy of its own style. Only `flex` matters here.
  const { flex } = StyleSheet.flatten(style) ?? {};

  return (
    <View ref={area} style={[styles.area, flex !== undefined && { flex }]}>
      <View style={styles.top}>
        {enabled && (
          <Button
            onPress={refresh}
            onFocus={() => setHasFocus(true)}
            onBlur={() => setHasFocus(false)}
            aria-busy={refreshing}
            style={[raised, styles.button, (!hasFocus || refreshing) && styles.unseen]}
          >
            <VelmoraText bold primary>
              {t('refresh')}
            </VelmoraText>
          </Button>
        )}
        {progress > 0 && (
          <View style={[raised, styles.disc, { opacity: progress, top: (RESTING_TOP + DISC) * progress - DISC }]}>
            {refreshing ? (
              <ActivityIndicator color={colors.textPrimary} />
            ) : (
              <Icon name={progress < 1 ? 'arrow-down' : 'arrow-up'} size={20} color={colors.textPrimary} />
            )}
          </View>
        )}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  top: { zIndex: 1, alignItems: 'center', pointerEvents: 'box-none' },
  raised: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)',
  },
  button: { top: RESTING_TOP, height: 44, paddingHorizontal: 20 },
  unseen: { opacity: 0, pointerEvents: 'none' },
  disc: { width: DISC, height: DISC },
});
