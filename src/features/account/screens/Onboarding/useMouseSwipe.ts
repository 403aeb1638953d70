import { useRef } from 'react';
import type { ViewProps } from 'react-native';

const SHORTEST_SWIPE = 40;

/** A pager follows a finger but not a mouse. Spread on a view around it; `turn` gets 1 for on and -1 for back. */
export function useMouseSwipe(turn: (pages: number) => void): Pick<ViewProps, 'onPointerDown' | 'onPointerUp'> {
  const start = useRef<number>(undefined);
  return {
    onPointerDown({ nativeEvent }) {
      start.current = nativeEvent.pointerType === 'mouse' ? nativeEvent.pageX : undefined;
    },
    onPointerUp({ nativeEvent }) {
      const way = (start.current ?? nativeEvent.pageX) - nativeEvent.pageX;
      start.current = undefined;
      if (Math.abs(way) >= SHORTEST_SWIPE) turn(Math.sign(way));
    },
  };
}
