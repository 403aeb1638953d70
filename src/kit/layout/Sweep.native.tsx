import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';

import { useThemeColors } from '../theme/ThemeColors';
import { strip, SWEEP } from './sweepMeasures';

export function Sweep() {
  const [before, light, after] = useThemeColors().colors.shimmer;
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const easing = Easing.inOut(Easing.quad);
    const sweep = Animated.timing(progress, { toValue: 1, duration: SWEEP.duration, easing, useNativeDriver: true });
    const loop = Animated.loop(sweep);
    loop.start();
    return () => loop.stop();
  }, [progress]);

  // The native driver can move a view only by points, not by a share of its width.
  const [width, setWidth] = useState(0);
  const from = (width * parseFloat(SWEEP.from)) / 100;
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [from, 0] });
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[strip, { transform: [{ translateX }] }]}
    >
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
