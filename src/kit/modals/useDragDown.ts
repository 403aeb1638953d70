import { useEffect, useState } from 'react';
import { Animated, type GestureResponderEvent, type ViewProps } from 'react-native';

import { useNativeDriver, useReducedMotion } from '../theme/motion';

const CLOSING_DISTANCE = 72;
const WAY_BACK = 150;

/** Lets a sheet follow the finger on its grip. Let go far enough down it is dismissed; otherwise it returns. */
export function useDragDown(visible: boolean, onDismiss: () => void) {
  const rests = useReducedMotion();
  const [dragged] = useState(() => new Animated.Value(0));
  const [grabbedAt, setGrabbedAt] = useState<number>();

  // A sheet that was dismissed leaves from where it was let go.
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
