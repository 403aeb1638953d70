import type { ViewStyle } from 'react-native';

export const TOUCH_TARGET = 44;

const missing = (side = TOUCH_TARGET) => Math.max(0, (TOUCH_TARGET - side) / 2);

/** Enlarges the touch area of a small control to `TOUCH_TARGET`, without moving the views around it. */
export function touchArea({ width, height }: { width?: number; height?: number }): ViewStyle {
  return {
    paddingHorizontal: missing(width),
    marginHorizontal: -missing(width),
    paddingVertical: missing(height),
    marginVertical: -missing(height),
  };
}
