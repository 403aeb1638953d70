import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import {
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';

import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { quietTextColor, Text, useThemeColors } from '@/kit';
import { onKeys } from '@/kit/buttons/keys';
import type { FreeNumber } from '@/platform';
import { formatPhone } from '@/services/format/digits';

const ROW_HEIGHT = 60;
const ROWS_SHOWN = 3;
const WHEEL_HEIGHT = ROWS_SHOWN * ROW_HEIGHT;

/** The wheel rests after so many milliseconds without a scroll event. A browser doesn't report the end of a fling. */
const REST_TIME = 120;

/** For so many milliseconds after the wheel has come to rest, a late scroll event still belongs to the same turn. */
const LATE_TIME = 500;

export interface Wheel {
  /** Stops a rolling wheel on its middle row, and returns the index of that row. */
  stop: () => number;
}

interface NumberWheelPickerProps {
  ref?: Ref<Wheel>;
  numbers: readonly FreeNumber[];
  selectedIndex: number;
  onValueChange: (index: number) => void;
}

function splitLast4(text: string) {
  const at = /\d{4}$/.test(text) ? text.length - 4 : text.length;
  return [text.slice(0, at), text.slice(at)];
}

function NumberText({ number, isSelected }: { number: string; isSelected: boolean }) {
  const { dark, colors } = useThemeColors();
  const [head, tail] = splitLast4(formatPhone(number));
  const quiet = quietTextColor(dark);
  return (
    <Text size={36} color={quiet} numberOfLines={1} style={[styles.number, !isSelected && styles.other]}>
      {head}
      <Text size={36} color={isSelected ? colors.textPrimary : quiet} style={styles.number}>
        {tail}
      </Text>
    </Text>
  );
}

/**
 * Tells whether the customer turns the wheel by hand, and calls `onRest` when the wheel rests after that. Screen readers
 * scroll the wheel too, to read the next row, but that is no choice.
 */
function useHand(onRest: () => void) {
  const hand = useRef({ holds: false, turns: false });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function wait(time: number, work: () => void) {
    clearTimeout(timer.current);
    timer.current = setTimeout(work, time);
  }

  function restSoon() {
    wait(REST_TIME, () => {
      onRest();
      wait(LATE_TIME, () => (hand.current.turns = hand.current.holds));
    });
  }

  const turn = () => void (hand.current.turns = true);
  const hold = () => void (hand.current = { holds: true, turns: true });
  function letGo() {
    hand.current.holds = false;
    restSoon();
  }
  // After a middle click, the customer scrolls by moving the mouse. The browser doesn't report when she stops.
  const press = ({ button }: { button: number }) => button === 1 && hold();
  // In Safari, the customer can scroll the wheel by dragging the mouse, even though she can't select its text.
  const drag = ({ buttons }: { buttons: number }) => buttons > 0 && turn();
  // A browser doesn't report a drag, and React Native's types don't know these props.
  const handlers: object = platform.isBrowser
    ? { onWheel: turn, onTouchMove: turn, onMouseDown: press, onMouseMove: drag }
    : { onScrollBeginDrag: hold, onScrollEndDrag: letGo };
  return { handlers, turns: () => hand.current.turns, restSoon };
}

export function NumberWheelPicker({ ref, numbers, selectedIndex, onValueChange }: NumberWheelPickerProps) {
  const scroll = useRef<ScrollView>(null);
  const rows = useRef<(View | null)[]>([]);
  const middleRow = useRef(selectedIndex);
  const hand = useHand(() => onValueChange(middleRow.current));

  const withinList = (row: number) => Math.min(Math.max(row, 0), numbers.length - 1);

  const jumpToMiddleRow = () => scroll.current?.scrollTo({ y: middleRow.current * ROW_HEIGHT, animated: false });

  useImperativeHandle(ref, () => ({
    stop() {
      jumpToMiddleRow();
      return middleRow.current;
    },
  }));

  // Scrolls to a row that was tapped. A row that the wheel has reported itself must not move under the finger.
  useEffect(() => {
    if (middleRow.current === selectedIndex) return;
    middleRow.current = selectedIndex;
    jumpToMiddleRow();
  }, [selectedIndex]);

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    // In a browser, the last event comes 100 ms late. By then the wheel may be gone, and its offset reads 0.
    if (!scroll.current || !hand.turns()) return;
    middleRow.current = withinList(Math.round(nativeEvent.contentOffset.y / ROW_HEIGHT));
    hand.restSoon();
  }

  function choose(wanted: number) {
    const row = withinList(wanted);
    rows.current[row]?.focus();
    onValueChange(row);
  }

  /** The keys with which a browser would scroll the wheel. Space chooses the row that has the focus. */
  const keysOf = (row: number) =>
    onKeys({
      ArrowDown: () => choose(selectedIndex + 1),
      ArrowUp: () => choose(selectedIndex - 1),
      PageDown: () => choose(selectedIndex + ROWS_SHOWN),
      PageUp: () => choose(selectedIndex - ROWS_SHOWN),
      Home: () => choose(0),
      End: () => choose(numbers.length - 1),
      ' ': () => choose(row),
    });

  return (
    <View role="radiogroup" aria-label={t('SignUp.ChooseNumber.title')} style={styles.wheel}>
      <ScrollView
        ref={scroll}
        nestedScrollEnabled
        // Makes a browser snap to the start of each row.
        pagingEnabled={platform.isBrowser}
        snapToInterval={ROW_HEIGHT}
        decelerationRate="fast"
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        {...hand.handlers}
        // In Firefox, the customer's Tab key also reaches the part that scrolls.
        {...keysOf(selectedIndex)}
        onScroll={onScroll}
        onContentSizeChange={jumpToMiddleRow}
      >
        <View style={styles.row} />
        {numbers.map(({ ouid, phoneNumber }, index) => (
          <Pressable
            key={ouid}
            ref={row => void (rows.current[index] = row)}
            role="radio"
            aria-checked={index === selectedIndex}
            // Android's screen reader can only press what the Tab key reaches.
            tabIndex={platform.isBrowser && index !== selectedIndex ? -1 : 0}
            {...keysOf(index)}
            onPress={() => onValueChange(index)}
            style={styles.row}
          >
            <NumberText number={phoneNumber} isSelected={index === selectedIndex} />
          </Pressable>
        ))}
        <View style={styles.row} />
      </ScrollView>
      <View style={styles.rules} />
    </View>
  );
}

const styles = StyleSheet.create({
  // Otherwise a customer who drags the mouse over the wheel would select the numbers as text.
  wheel: { height: WHEEL_HEIGHT, userSelect: 'none' },
  row: { height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center', outlineOffset: -4 },
  number: { fontStyle: 'italic', fontVariant: ['tabular-nums'] },
  other: { opacity: 0.72, transform: [{ scale: 0.85 }] },
  rules: {
    position: 'absolute',
    top: ROW_HEIGHT,
    width: '100%',
    height: ROW_HEIGHT,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: currentTheme.gray.chalice,
    pointerEvents: 'none',
  },
});
