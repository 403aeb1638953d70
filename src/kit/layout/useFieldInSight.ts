import { useRef, type RefObject } from 'react';
import type { HostInstance, ScrollView, ScrollViewProps } from 'react-native';

/** For what belongs to a field: its message, the strength of a password, the next field. */
const ROOM_BELOW = 170;

/** Props for a scrolling form. When the keyboard takes its room, the active field moves into what is left. */
export function useFieldInSight(scroll: RefObject<ScrollView | null>): ScrollViewProps {
  const field = useRef<HostInstance>(null);
  const area = useRef({ height: 0, offset: 0 });

  function reveal() {
    scroll.current?.getNativeScrollRef()?.measureInWindow((_x, top) =>
      field.current?.measureInWindow((_left, fieldTop, _width, fieldHeight) => {
        const { height, offset } = area.current;
        const above = fieldTop - top;
        const distance = Math.min(above, above + fieldHeight + ROOM_BELOW - height);
        if (distance > 0) scroll.current?.scrollTo({ y: offset + distance });
      }),
    );
  }

  return {
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }) => (area.current.offset = nativeEvent.contentOffset.y),
    onFocus: ({ target }) => (field.current = target),
    onBlur: () => (field.current = null),
    onLayout({ nativeEvent: { layout } }) {
      const hasShrunk = layout.height < area.current.height;
      area.current.height = layout.height;
      if (hasShrunk) reveal();
    },
  };
}
