import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';

import { useReducedMotion } from '../theme/motion';

/** Returns an animated number that moves smoothly to each new target, or jumps there if `isAnimated` is false. */
export function useGlide(target: number, isAnimated = true) {
  const [position] = useState(() => new Animated.Value(target));
  const lastTarget = useRef(target);
  const jumps = useReducedMotion() || !isAnimated;
  useEffect(() => {
    const isNew = target !== lastTarget.current;
    lastTarget.current = target;
    if (jumps || !isNew) return position.setValue(target);
    const glide = Animated.timing(position, { toValue: target, duration: 150, useNativeDriver: false });
    glide.start();
    return () => glide.stop();
  }, [position, target, jumps]);
  return position;
}
