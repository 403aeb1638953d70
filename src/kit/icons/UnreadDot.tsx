import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';

/** Lies on the upper corner of its parent. Screen readers skip it, so the parent's label must say what it means. */
export function UnreadDot({ color = currentTheme.secondaryColor }: { color?: string }) {
  return <View style={[styles.dot, { backgroundColor: color }]} />;
}

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: 10,
    height: 10,
    borderRadius: 5,
    boxShadow: `0 0 0 2px ${currentTheme.white}`,
    pointerEvents: 'none',
  },
});
