import { useEffect, useState } from 'react';
import { Animated, Easing, Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { tourShade } from '@/config/themes/pelvar/tourShade';
import { ignoringFailure } from '@/device/outcomes';
import { storage } from '@/device/phone/storage';
import { localeSelector } from '@/i18n';
import { FocusedStatusBar, useFrame, useNativeDriver, useReducedMotion } from '@/kit';
import { trackAnalyticsEvent } from '@/services/analytics';
import { back } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { CallOut } from './CallOut';
import { slidesIn } from './slides';

const TURN_DURATION = 300;
/**
 * Widths divided by heights. In a window wider than any phone, the screenshots keep their own shape, or they would be
 * distorted.
 */
const SHAPES = { widestPhone: 0.6, screenshot: 390 / 844, tabBar: 1500 / 230 };

const markAsOpened = () => ignoringFailure(() => storage.set('HAS_OPENED_APP_TOUR', 'true'));

function close() {
  markAsOpened();
  back();
}

export function AppTour() {
  const slides = slidesIn(useAppSelector(localeSelector));
  const frame = useFrame();
  const { bottom } = useSafeAreaInsets();
  const rests = useReducedMotion();
  const [current, setCurrent] = useState(0);
  const [position] = useState(() => new Animated.Value(0));
  useEffect(() => void markAsOpened(), []);

  const slide = slides[current];
  if (!slide) return null;

  function turnTo(index: number) {
    const target = slides[index];
    if (!target) {
      trackAnalyticsEvent('apptour_done');
      return close();
    }
    setCurrent(index);
    if (rests || target.tour !== slide?.tour) return position.setValue(index);
    const easing = Easing.out(Easing.cubic);
    Animated.timing(position, { toValue: index, duration: TURN_DURATION, easing, useNativeDriver }).start();
  }

  const width = frame.width > frame.height * SHAPES.widestPhone ? frame.height * SHAPES.screenshot : frame.width;
  const tabBarHeight = width / SHAPES.tabBar;
  const placeOf = (index: number) => ({
    transform: [{ translateX: position.interpolate({ inputRange: [index, index + 1], outputRange: [0, -width] }) }],
  });

  return (
    <View style={styles.page}>
      <FocusedStatusBar barStyle="light-content" />
      <View style={[styles.stage, { width }]}>
        <View aria-hidden style={styles.pictures}>
          {/* Draws only the current screenshot and its neighbours, as each takes five megabytes of memory. */}
          {slides.map(
            ({ img }, index) =>
              Math.abs(index - current) <= 1 && (
                <Animated.Image key={index} source={img} resizeMode="stretch" style={[styles.layer, placeOf(index)]} />
              ),
          )}
        </View>
        <Image aria-hidden source={slide.tabImage} resizeMode="stretch" style={{ width, height: tabBarHeight }} />
        {/* All slides share one call-out, so that the keyboard's focus stays on its button. */}
        <Animated.View style={[styles.layer, { paddingBottom: bottom }, placeOf(current)]}>
          <View style={[styles.roomAbove, { height: (frame.height * slide.top) / 100 }]} />
          <CallOut
            slide={slide}
            width={width}
            onPrevious={() => turnTo(current - 1)}
            onNext={() => turnTo(current + 1)}
            onSkip={close}
          />
        </Animated.View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: tourShade },
  stage: { flex: 1, overflow: 'hidden' },
  // Clips the pictures separately from the call-out. A browser scrolls a clipping box to show a focused button in it,
  // and would leave the pictures out of place.
  pictures: { flex: 1, overflow: 'hidden' },
  layer: { position: 'absolute', width: '100%', height: '100%' },
  // Shrinks in a low window, so that the call-out stays visible.
  roomAbove: { flexShrink: 1 },
});
