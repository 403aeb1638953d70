import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { readableOn, Surface, useNativeDriver, useReducedMotion, useThemeColors } from '@/kit';

import { dashboardColumn } from '../measures';
import { Bell } from './Bell';
import { LineSelector } from './LineSelector';

const FADE_DURATION = 150;

/** Shows the line and the bell once the tall header has scrolled away. */
export function FixedHeader({ visible }: { visible: boolean }) {
  const { dark, colors } = useThemeColors();
  const duration = useReducedMotion() ? 0 : FADE_DURATION;
  const [opacity] = useState(() => new Animated.Value(0));
  // Removed once it has faded out. Otherwise keyboards and screen readers would find every control twice.
  const [isDrawn, setIsDrawn] = useState(false);
  if (visible && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: visible ? 1 : 0, duration, useNativeDriver });
    fade.start(({ finished }) => finished && setIsDrawn(visible));
    return () => fade.stop();
  }, [duration, opacity, visible]);

  if (!isDrawn) return null;

  const fill = dark ? colors.header : currentTheme.gradient.pastelBlue;
  const color = readableOn(fill);
  return (
    <Animated.View style={[styles.bar, { opacity }]}>
      <Surface fill={fill}>
        <View style={styles.row}>
          <LineSelector color={color} style={styles.line} />
          <Bell color={color} />
        </View>
      </Surface>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 10, boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)' },
  row: {
    ...dashboardColumn,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingVertical: 10,
  },
  line: { flexShrink: 1 },
});
