import { useImperativeHandle, useRef, type Ref, type RefObject } from 'react';
import type { HostInstance, ScrollView, ScrollViewProps } from 'react-native';

/** The room to keep below a field, in points: for its error message, the strength of a password or the next field. */
const ROOM_BELOW = 170;

const ROOM_ABOVE = 72;

export interface FormScroll {
  /** Scrolls a field to near the top, without moving the focus. */
  showField: (field?: HostInstance | null) => void;
}

/** Browsers also give the focus to a pressed button, which must stay under the finger and not scroll. */
const isTextField = (target: HostInstance) => 'isFocused' in target;

/** Returns props for a scrolling form, which brings the active field into view when the keyboard makes it shorter. */
export function useFieldInSight(scroll: RefObject<ScrollView | null>, handle?: Ref<FormScroll>): ScrollViewProps {
  const field = useRef<HostInstance>(null);
  const area = useRef({ height: 0, offset: 0 });

  /** Scrolls by what `distanceOf` returns for the field's height and its distance from the top of the visible area. */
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
