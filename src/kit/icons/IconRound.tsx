import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { SIZE } from '../sizes';
import { readableOn, type Fill } from '../theme/readable';
import { Surface } from '../theme/Surface';
import { Icon, type GlyphName } from './Icon';

export interface IconRoundProps {
  name?: GlyphName;
  size?: number;
  /** White if left out, or dark gray where white isn't readable on `bgColor`. */
  color?: string;
  bgColor?: Fill;
  /** Draws the gradient in `bgColor`. If it is left out, only the gradient's first colour is used. */
  gradient?: boolean;
  bgSize?: number;
  bgRadius?: number;
  style?: StyleProp<ViewStyle>;
}

export function IconRound({ name, size, color, bgColor, gradient, bgSize, bgRadius, style }: IconRoundProps) {
  const side = SIZE(bgSize || 48);
  const fill = gradient || typeof bgColor === 'string' ? bgColor : bgColor?.[0];
  return (
    <Surface
      fill={fill}
      style={[styles.shape, { width: side, height: side, borderRadius: bgRadius ? SIZE(bgRadius) : side }, style]}
    >
      <Icon name={name || 'question'} size={size ? SIZE(size) : 12} color={color || readableOn(fill)} />
    </Surface>
  );
}

const styles = StyleSheet.create({ shape: { alignItems: 'center', justifyContent: 'center' } });
