import { memo, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';

import { currentTheme } from '@/config/themes';

import { useReducedMotion } from '../theme/motion';

const START_DELAY_MS = 200;

export interface ProgressBarProps extends Pick<ViewProps, 'aria-label' | 'aria-valuetext' | 'style' | 'testID'> {
  /** In percent. If it is left out or below 0, the bar doesn't move. */
  progress?: number;
  initialProgress?: number;
  easing?: (time: number) => number;
  easingDuration?: number;
  fillColor?: string;
  fillStyle?: StyleProp<ViewStyle>;
  backgroundStyle?: StyleProp<ViewStyle>;
}

export const ProgressBar = memo(function ProgressBar({
  progress,
  initialProgress = 0,
  easing = Easing.ease,
  easingDuration = 100,
  fillColor,
  fillStyle,
  backgroundStyle,
  style,
  ...rest
}: ProgressBarProps) {
  const [percent] = useState(() => new Animated.Value(initialProgress));
  const target = progress !== undefined && progress >= 0 ? progress : undefined;
  const duration = useReducedMotion() ? 0 : easingDuration;

  useEffect(() => {
    if (target === undefined) return;
    const timer = setTimeout(() => {
      Animated.timing(percent, { toValue: target, easing, duration, useNativeDriver: false }).start();
    }, START_DELAY_MS);
    return () => clearTimeout(timer);
  }, [percent, target, easing, duration]);
  useEffect(() => () => percent.stopAnimation(), [percent]);

  const value = Math.round(Math.min(target ?? initialProgress, 100));
  const width = percent.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] });
  return (
    <View
      accessible
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={value}
      {...rest}
      aria-label={rest['aria-label'] ?? `${value}%`}
      style={[styles.bar, backgroundStyle, style]}
    >
      <Animated.View style={[styles.fill, { backgroundColor: fillColor }, fillStyle, { width }]} />
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { height: 8, overflow: 'hidden', backgroundColor: currentTheme.overPrimaryColor },
  fill: { height: '100%' },
});
