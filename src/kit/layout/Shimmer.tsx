import { LinearGradient } from 'expo-linear-gradient';
import { memo, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';

import { useNativeDriver, useReducedMotion } from '../theme/motion';
import { useThemeColors } from '../theme/ThemeColors';

export interface ShimmerProps {
  width?: DimensionValue;
  height?: DimensionValue;
  borderRadius?: number;
  mv?: number;
  mt?: number;
  mb?: number;
  ml?: number;
  mr?: number;
  style?: StyleProp<ViewStyle>;
}

const SWEEP_DURATION = 1400;

/** A strip three times as wide as the bar, lit in its middle, so that its ends never come into view. */
function Sweep() {
  const [before, light, after] = useThemeColors().colors.shimmer;
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const easing = Easing.inOut(Easing.quad);
    const sweep = Animated.timing(progress, { toValue: 1, duration: SWEEP_DURATION, easing, useNativeDriver });
    const loop = Animated.loop(sweep);
    loop.start();
    return () => loop.stop();
  }, [progress]);

  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: ['-66.6%', '0%'] });
  return (
    <Animated.View style={[styles.strip, { transform: [{ translateX }] }]}>
      <LinearGradient
        colors={[before, light, after]}
        locations={[1 / 3, 1 / 2, 2 / 3]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

/** Holds the place of something that is still loading. A size or margin of 0 counts as absent. */
export const Shimmer = memo(function Shimmer({ width, height, borderRadius, mv, mt, mb, ml, mr, style }: ShimmerProps) {
  const { colors } = useThemeColors();
  const rests = useReducedMotion();
  const box: ViewStyle = {
    width: width || '100%',
    height: height || undefined,
    borderRadius: borderRadius || 12,
    marginVertical: mv || 0,
    marginTop: mt || undefined,
    marginBottom: mb || undefined,
    marginLeft: ml || undefined,
    marginRight: mr || undefined,
    backgroundColor: colors.shimmerBackground,
  };
  return (
    <View aria-hidden style={[styles.bar, box, style]}>
      {!rests && <Sweep />}
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { overflow: 'hidden' },
  strip: { position: 'absolute', top: 0, bottom: 0, left: 0, width: '300%' },
});
