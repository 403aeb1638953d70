import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { platform } from '@/config/platform';

import { useNativeDriver, useReducedMotion } from '../theme/motion';

const COMING = 250;
const GOING = 200;

/** Stays true on phones for as long as the way out takes. A browser shows an afterimage in its place. */
export function useIsPresent(visible: boolean) {
  const hasWayOut = !useReducedMotion() && !platform.isBrowser;
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible && !wasVisible) setWasVisible(true);

  // Not at the animation's end: what is still waiting for its turn has none.
  useEffect(() => {
    if (visible || !wasVisible || !hasWayOut) return;
    const timer = setTimeout(() => setWasVisible(false), GOING);
    return () => clearTimeout(timer);
  }, [visible, wasVisible, hasWayOut]);

  return visible || (wasVisible && hasWayOut);
}

/** Runs from 0 to 1 as something comes, and back as it goes. */
export function useArrival(visible: boolean, { hasArrived = false } = {}) {
  const rests = useReducedMotion();
  const [progress] = useState(() => new Animated.Value(rests || hasArrived ? 1 : 0));

  useEffect(() => {
    if (rests) return progress.setValue(1);
    const way = Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration: visible ? COMING : GOING,
      easing: visible ? Easing.out(Easing.cubic) : Easing.in(Easing.cubic),
      useNativeDriver,
    });
    way.start();
    return () => way.stop();
  }, [visible, rests, progress]);

  return progress;
}
