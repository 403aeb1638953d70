import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { platform } from '@/config/platform';

import { useNativeDriver, useReducedMotion } from '../theme/motion';

const COMING = 250;
const GOING = 200;

/**
 * Returns `visible`, but on a phone stays true until the view has faded out. A browser fades a picture of it instead.
 */
export function useIsPresent(visible: boolean) {
  const hasWayOut = !useReducedMotion() && !platform.isBrowser;
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible && !wasVisible) setWasVisible(true);

  // Uses a timer and not the animation's end: a dialog that still waits for another one has no animation.
  useEffect(() => {
    if (visible || !wasVisible || !hasWayOut) return;
    const timer = setTimeout(() => setWasVisible(false), GOING);
    return () => clearTimeout(timer);
  }, [visible, wasVisible, hasWayOut]);

  return visible || (wasVisible && hasWayOut);
}

/** Returns an animated number: it goes from 0 to 1 when the view appears, and back when it leaves. */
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
