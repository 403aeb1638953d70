import { memo } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { SIZE } from '../sizes';
import { FullButton, type FullButtonProps } from './FullButton';

/** The outlined main button. Its height and label size stay the same even with `small`, `medium` and the like. */
export const SecondaryFullButton = memo(function SecondaryFullButton({
  secondaryButtonColors = true,
  style,
  btnStyle,
  textStyle,
  ...rest
}: FullButtonProps & { btnStyle?: StyleProp<ViewStyle> }) {
  return (
    <FullButton
      {...rest}
      secondaryButtonColors={secondaryButtonColors}
      style={[styles.body, style, btnStyle]}
      textStyle={[styles.label, textStyle]}
    />
  );
});

const styles = StyleSheet.create({
  body: { height: SIZE(50) },
  label: { fontSize: SIZE(16), lineHeight: SIZE(24) },
});
