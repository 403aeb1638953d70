import { memo, useRef, useState } from 'react';
import {
  Animated,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type StyleProp,
  type ViewProps,
  type ViewStyle,
} from 'react-native';

import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';

import { onKeys } from '../buttons/keys';
import { TOUCH_TARGET } from '../buttons/touchArea';
import { SIZE } from '../sizes';
import { VelmoraText } from '../text/VelmoraText';
import { brandTextColor } from '../theme/readable';
import { useThemeColors, type ColorSet } from '../theme/ThemeColors';
import { marksOf, percentOf, snap, type SliderScale } from './sliderScale';
import { useGlide } from './useGlide';

interface SliderLook {
  /** For coloured backgrounds. */
  lightColors?: boolean;
  sliderDisabled?: boolean;
  sliderWarning?: boolean;
}

interface SliderProps extends SliderLook, Partial<SliderScale> {
  'aria-label': string;
  value: number;
  onValueChange?: (value: number) => void;
  onSlidingComplete?: (value: number) => void;
  /** The distance between two marks. An arrow key moves the thumb by as much. */
  graduation?: number;
  graduationLabel?: (value: number) => string | number;
  /** The values whose marks have no label. They have a dot only with `showBarAtIgnoredGraduation`. */
  ignoredGraduations?: readonly number[];
  showBarAtIgnoredGraduation?: boolean;
  /** The value in words, for screen readers. If it is left out, they say the label of the nearest mark. */
  valueText?: string;
  animateTransitions?: boolean;
  /** Despite its name, this makes the thumb larger. */
  smallThumb?: boolean;
  outerMargin?: number;
  sliderMargin?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const TRACK = 8;
const DOT = 3.5;
const LABEL_WIDTH = 64;
/** An iPhone's screen reader can't move a `role="slider"`. It needs no list of actions, and would read the list out. */
const adjustable: ViewProps = platform.isIPhone
  ? { accessibilityRole: 'adjustable' }
  : { role: 'slider', accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }] };

/** Room at both ends for half a thumb and half a label. */
const END_ROOM = 12;

function sliderColors({ lightColors, sliderDisabled, sliderWarning }: SliderLook, { dark, colors }: ColorSet) {
  const { gray, inactive, overPrimaryColor, slidersColor } = currentTheme;
  const muted = sliderDisabled || sliderWarning ? gray.inactive : undefined;
  if (lightColors) {
    return {
      track: overPrimaryColor,
      filled: muted ?? slidersColor,
      thumb: muted ?? overPrimaryColor,
      label: overPrimaryColor,
    };
  }
  const filled = muted ?? brandTextColor(dark);
  return { track: dark ? gray.slate : inactive, filled, thumb: filled, label: colors.textGray };
}

export const Slider = memo(function Slider(props: SliderProps) {
  const { minimumValue = 0, maximumValue = 1, step = 0, outerMargin = 2, sliderMargin = 2 } = props;
  const { graduation, graduationLabel, ignoredGraduations, sliderDisabled, animateTransitions = true } = props;
  const scale = { minimumValue, maximumValue, step };
  const colors = sliderColors(props, useThemeColors());

  const track = useRef({ width: 0, pageX: 0 });
  // While the customer drags the thumb, it follows her finger, even if the screen sets another value.
  const [dragged, setDragged] = useState<number>();
  const value = dragged ?? snap(props.value, scale);
  const percent = useGlide(percentOf(value, scale), animateTransitions && dragged === undefined);
  const position = percent.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] });

  function valueAt({ nativeEvent }: GestureResponderEvent) {
    const share = (nativeEvent.pageX - track.current.pageX) / (track.current.width || 1);
    return snap(minimumValue + share * (maximumValue - minimumValue), scale);
  }
  function drag(event: GestureResponderEvent) {
    const next = valueAt(event);
    setDragged(next);
    if (next !== value) props.onValueChange?.(next);
  }
  function grab(event: GestureResponderEvent) {
    track.current.pageX = event.nativeEvent.pageX - event.nativeEvent.locationX + END_ROOM + outerMargin;
    drag(event);
    // Returning true keeps Android from scrolling the page with this gesture.
    return true;
  }
  function release() {
    setDragged(undefined);
    props.onSlidingComplete?.(value);
  }
  function moveTo(wanted: number) {
    const next = snap(wanted, scale);
    if (sliderDisabled || next === value) return;
    props.onValueChange?.(next);
    props.onSlidingComplete?.(next);
  }

  const stride = graduation || step || (maximumValue - minimumValue) / 10;
  const nearestMark = snap(value, { ...scale, step: stride });
  const up = () => moveTo(nearestMark + stride);
  const down = () => moveTo(nearestMark - stride);
  const marks = marksOf(scale, graduation).map(mark => ({
    mark,
    left: `${percentOf(mark, scale)}%` as const,
    isIgnored: ignoredGraduations?.includes(mark),
  }));
  const thumb = SIZE(props.smallThumb ? 20 : 15);

  return (
    <View
      accessible
      {...adjustable}
      tabIndex={sliderDisabled ? -1 : 0}
      aria-label={props['aria-label']}
      aria-disabled={sliderDisabled}
      aria-valuemin={minimumValue}
      aria-valuemax={maximumValue}
      // Phones take whole numbers only.
      aria-valuenow={Math.round(value)}
      aria-valuetext={props.valueText ?? String(graduationLabel?.(nearestMark) ?? value)}
      onAccessibilityAction={({ nativeEvent }) => (nativeEvent.actionName === 'increment' ? up() : down())}
      {...onKeys({
        ArrowRight: up,
        ArrowUp: up,
        ArrowLeft: down,
        ArrowDown: down,
        Home: () => moveTo(minimumValue),
        End: () => moveTo(maximumValue),
      })}
      onStartShouldSetResponder={() => !sliderDisabled}
      onResponderTerminationRequest={() => false}
      onResponderGrant={grab}
      onResponderMove={drag}
      onResponderRelease={release}
      onResponderTerminate={release}
      testID={props.testID}
      style={[styles.slider, !sliderDisabled && styles.pointer, props.style]}
    >
      <View
        onLayout={({ nativeEvent }) => (track.current.width = nativeEvent.layout.width)}
        style={[styles.drawing, { marginLeft: END_ROOM + outerMargin, marginRight: END_ROOM + sliderMargin }]}
      >
        <View style={styles.track}>
          <View style={[styles.rail, { backgroundColor: colors.track }]} />
          <View style={[styles.rail, styles.railStart, { backgroundColor: colors.filled }]} />
          <Animated.View style={[styles.filled, { width: position, backgroundColor: colors.filled }]} />
          {marks
            .filter(({ isIgnored }) => !isIgnored || props.showBarAtIgnoredGraduation)
            .map(({ mark, left }) => (
              <View key={mark} style={[styles.dot, { left }]} />
            ))}
          <Animated.View
            style={[
              styles.thumb,
              { left: position, width: thumb, height: thumb, marginLeft: -thumb / 2, backgroundColor: colors.thumb },
            ]}
          />
        </View>
        {graduationLabel && (
          <View style={styles.labels}>
            {marks
              .filter(({ isIgnored }) => !isIgnored)
              .map(({ mark, left }) => (
                <VelmoraText key={mark} size={12} color={colors.label} style={[styles.label, { left }]}>
                  {graduationLabel(mark)}
                </VelmoraText>
              ))}
          </View>
        )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  slider: { minHeight: TOUCH_TARGET, justifyContent: 'center', paddingVertical: 10, borderRadius: 10 },
  pointer: { cursor: 'pointer' },
  // Touches must hit the slider itself. On a child, `locationX` would be measured from the child's edge.
  drawing: { pointerEvents: 'none' },
  track: { height: TRACK, justifyContent: 'center' },
  // The round ends lie outside the scale, so that the first and the last mark are on the rail.
  rail: { position: 'absolute', left: -TRACK / 2, right: -TRACK / 2, height: TRACK, borderRadius: TRACK },
  railStart: { width: TRACK },
  filled: { height: TRACK },
  dot: {
    position: 'absolute',
    width: DOT,
    height: DOT,
    marginLeft: -DOT / 2,
    borderRadius: DOT,
    backgroundColor: currentTheme.white,
  },
  thumb: { position: 'absolute', borderRadius: 100, boxShadow: '0 1px 3px rgba(0, 0, 0, 0.3)' },
  labels: { height: 18, marginTop: 10 },
  label: {
    position: 'absolute',
    width: LABEL_WIDTH,
    marginLeft: -LABEL_WIDTH / 2,
    textAlign: 'center',
    fontStyle: 'italic',
    fontWeight: '300',
    userSelect: 'none',
  },
});
