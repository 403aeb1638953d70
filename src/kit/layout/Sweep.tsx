import { StyleSheet, View } from 'react-native';

import { useThemeColors } from '../theme/ThemeColors';
import { strip, SWEEP } from './sweepMeasures';

declare module 'react-native' {
  /** Styles for browsers, which React Native's types don't know. */
  interface ViewStyle {
    backgroundImage?: string;
    animationKeyframes?: Record<'from' | 'to', ViewStyle>;
    animationDuration?: string;
    animationTimingFunction?: string;
    animationIterationCount?: 'infinite';
  }
}

/** The light that moves across a placeholder. The browser animates it, as a script would slow down the loading. */
export function Sweep() {
  const [before, light, after] = useThemeColors().colors.shimmer;
  const backgroundImage = `linear-gradient(to right, ${before} 33.3%, ${light}, ${after} 66.6%)`;
  return <View style={[styles.sweep, { backgroundImage }]} />;
}

const styles = StyleSheet.create({
  sweep: {
    ...strip,
    animationKeyframes: { from: { transform: `translateX(${SWEEP.from})` }, to: { transform: 'translateX(0)' } },
    animationDuration: `${SWEEP.duration}ms`,
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
  },
});
