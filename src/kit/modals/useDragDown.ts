import { useEffect, useState } from 'react';
import { Animated, type GestureResponderEvent, type ViewProps } from 'react-native';

import { useNativeDriver, useReducedMotion } from '../theme/motion';

const CLOSING_DISTANCE = 72;
const WAY_BACK = 150;

/** Moves a sheet with the finger on its grip, and closes it if the customer lets go far enough down. */
export function useDragDown(visible: boolean, onDismiss: () => void) {
  const rests = useReducedMotion();
  const [dragged] = useState(() => new Animated.Value(0));
  const [grabbedAt, setGrabbedAt] = useState<number>();

  // A dismissed sheet leaves from where the customer has let go of it.
  useEffect(() => {
    if (grabbedAt !== undefined || !visible) return;
    const way = Animated.timing(dragged, { toValue: 0, duration: rests ? 0 : WAY_BACK, useNativeDriver });
    way.start();
    return () => way.stop();
  }, [grabbedAt, visible, rests, dragged]);

  const distanceOf = ({ nativeEvent: { pageY } }: GestureResponderEvent) => Math.max(0, pageY - (grabbedAt ?? pageY));

  const gripProps: ViewProps = {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant: ({ nativeEvent }) => setGrabbedAt(nativeEvent.pageY),
    onResponderMove: event => dragged.setValue(distanceOf(event)),
    onResponderTerminate: () => setGrabbedAt(undefined),
    onResponderRelease(event) {
      if (distanceOf(event) >= CLOSING_DISTANCE) onDismiss();
      setGrabbedAt(undefined);
    },
  };
  return { dragged, gripProps };
}
