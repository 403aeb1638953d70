import { useImperativeHandle, useRef, type Ref, type RefObject } from 'react';
import type { HostInstance, ScrollView, ScrollViewProps } from 'react-native';

/** For what belongs to a field: its message, the strength of a password, the next field. */
const ROOM_BELOW = 170;

const ROOM_ABOVE = 72;

export interface FormScroll {
  /** Scrolls a field to near the top, and leaves the focus where it is. */
  showField: (field?: HostInstance | null) => void;
}

/** A browser also gives the focus to whatever is pressed, and that must stay under the finger. */
const isTextField = (target: HostInstance) => 'isFocused' in target;

/** Props for a scrolling form. When the keyboard takes its room, the active field moves into what is left. */
export function useFieldInSight(scroll: RefObject<ScrollView | null>, handle?: Ref<FormScroll>): ScrollViewProps {
  const field = useRef<HostInstance>(null);
  const area = useRef({ height: 0, offset: 0 });

  /** `distanceOf` gets the field's place below the upper edge of what is in sight. */
  function scrollBy(target: HostInstance | null | undefined, distanceOf: (above: number, height: number) => number) {
    scroll.current?.getNativeScrollRef()?.measureInWindow((_x, top) =>
      target?.measureInWindow((_left, fieldTop, _width, fieldHeight) => {
        const distance = distanceOf(fieldTop - top, fieldHeight);
        if (distance !== 0) scroll.current?.scrollTo({ y: Math.max(0, area.current.offset + distance) });
      }),
    );
  }

  const reveal = () =>
    scrollBy(field.current, (above, height) =>
      Math.max(0, Math.min(above, above + height + ROOM_BELOW - area.current.height)),
    );

  useImperativeHandle(handle, () => ({ showField: target => scrollBy(target, above => above - ROOM_ABOVE) }));

  return {
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }) => (area.current.offset = nativeEvent.contentOffset.y),
    onFocus: ({ target }) => (field.current = isTextField(target) ? target : null),
    onBlur: () => (field.current = null),
    onLayout({ nativeEvent: { layout } }) {
      const hasShrunk = layout.height < area.current.height;
      area.current.height = layout.height;
      if (hasShrunk) reveal();
    },
  };
}
