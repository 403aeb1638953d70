import { useRef } from 'react';
import type { ViewProps } from 'react-native';

const SHORTEST_SWIPE = 40;

/**
 * Lets a mouse turn the pages of a `ScrollView`, which follows only a finger. Put the returned handlers on a view
 * around it: a click or a drag to the left calls `turn` with 1, and a drag to the right with -1.
 */
export function useMousePaging(turn: (pages: number) => void): Pick<ViewProps, 'onPointerDown' | 'onPointerUp'> {
  const start = useRef<number>(undefined);
  return {
    onPointerDown({ nativeEvent: { pointerType, button, pageX } }) {
      start.current = pointerType === 'mouse' && button === 0 ? pageX : undefined;
    },
    onPointerUp({ nativeEvent }) {
      if (start.current === undefined) return;
      const isDraggedBack = nativeEvent.pageX - start.current >= SHORTEST_SWIPE;
      start.current = undefined;
      turn(isDraggedBack ? -1 : 1);
    },
  };
}
