import { useEffect, useState, type PropsWithChildren } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { useThemeColors } from '../theme/ThemeColors';
import { useNativeDriver, useReducedMotion } from '../theme/motion';

const TURN_TIME = 1400;

/** A ring that turns around a round icon while an operation is still running. */
export function WaitingRing({ children }: PropsWithChildren) {
  const { colors } = useThemeColors();
  const isStill = useReducedMotion();
  const [turn] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (isStill) return;
    const timing = { toValue: 1, duration: TURN_TIME, easing: Easing.linear, useNativeDriver, isInteraction: false };
    const loop = Animated.loop(Animated.timing(turn, timing));
    loop.start();
    return () => loop.stop();
  }, [isStill, turn]);

  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <View style={styles.room}>
      {children}
      <Animated.View
        style={[
          styles.ring,
          { borderColor: colors.textLightGray, borderTopColor: colors.textPrimary, transform: [{ rotate }] },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { padding: 12 },
  ring: { ...StyleSheet.absoluteFill, borderWidth: 4, borderRadius: 100 },
});
