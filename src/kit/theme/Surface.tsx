import { LinearGradient } from 'expo-linear-gradient';
import { View, type ViewProps } from 'react-native';

import type { Fill } from './readable';

const TOP_LEFT = { x: 0, y: 0 };
const BOTTOM_RIGHT = { x: 1, y: 1 };

/** A box filled with one colour, or with a gradient from top left to bottom right. */
export function Surface({ fill, style, ...rest }: ViewProps & { fill?: Fill }) {
  return typeof fill === 'object' ? (
    <LinearGradient colors={fill} start={TOP_LEFT} end={BOTTOM_RIGHT} style={style} {...rest} />
  ) : (
    <View style={[{ backgroundColor: fill }, style]} {...rest} />
  );
}
