import { memo } from 'react';
import { StyleSheet, View, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';

import { useReducedMotion } from '../theme/motion';
import { useThemeColors } from '../theme/ThemeColors';
import { Sweep } from './Sweep';

interface ShimmerProps {
  width?: DimensionValue;
  height?: DimensionValue;
  borderRadius?: number;
  mv?: number;
  mt?: number;
  mb?: number;
  ml?: number;
  mr?: number;
  style?: StyleProp<ViewStyle>;
}

/** A placeholder for content that is still loading. A size or margin of 0 counts as not set. */
export const Shimmer = memo(function Shimmer({ width, height, borderRadius, mv, mt, mb, ml, mr, style }: ShimmerProps) {
  const { colors } = useThemeColors();
  const rests = useReducedMotion();
  const box: ViewStyle = {
    width: width || '100%',
    height: height || undefined,
    borderRadius: borderRadius || 12,
    marginVertical: mv || 0,
    marginTop: mt || undefined,
    marginBottom: mb || undefined,
    marginLeft: ml || undefined,
    marginRight: mr || undefined,
    backgroundColor: colors.shimmerBackground,
  };
  return (
    <View aria-hidden style={[styles.bar, box, style]}>
      {!rests && <Sweep />}
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { overflow: 'hidden' },
});
