import { useEffect, useState } from 'react';
import { Animated, Easing, type ViewProps } from 'react-native';

import { useNativeDriver, useReducedMotion } from '../theme/motion';

const DURATION = 200;

/** Fades its content in when it first appears, and moves it up from `offset` points below its place. */
export function Entrance({ offset = 0, style, ...rest }: ViewProps & { offset?: number }) {
  const rests = useReducedMotion();
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const easing = Easing.out(Easing.cubic);
    const animation = Animated.timing(progress, { toValue: 1, duration: DURATION, easing, useNativeDriver });
    animation.start();
    return () => animation.stop();
  }, [progress]);

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [offset, 0] });
  return <Animated.View {...rest} style={[style, !rests && { opacity: progress, transform: [{ translateY }] }]} />;
}
