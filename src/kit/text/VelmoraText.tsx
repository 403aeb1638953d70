/*
 * Wraps React Native's `Text` so that font, size and colour follow the theme and the mode. The
 * shorthand props are taken out and become entries of one style list, in which a later entry wins
 * over an earlier one, with the caller's `style` at the end. `faceFor` looks into that `style`
 * beforehand, because a weight or slant in it can require another font family.
 */
import { memo, type Ref } from 'react';
import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';

import { currentTheme } from '@/config/themes';

import { SIZE } from '../sizes';
import { CommonStyles } from '../theme/CommonStyles';
import { useThemeColors } from '../theme/ThemeColors';
import { FontService } from './FontService';

export interface VelmoraTextProps extends Omit<TextProps, 'allowFontScaling'> {
  ref?: Ref<Text>;
  bold?: boolean;
  medium?: boolean;
  light?: boolean;
  primary?: boolean;
  gray?: boolean;
  mediumGray?: boolean;
  uppercase?: boolean;
  color?: TextStyle['color'];
  /** The font size in the design. It shrinks on narrow screens. */
  size?: number;
  textAlign?: TextStyle['textAlign'];
  /**
   * A margin of zero adds no style, just like a missing one. Negative margins work.
   */
  mt?: number;
  mb?: number;
  ml?: number;
  mr?: number;
  family?: string;
}

/**
 * Without a style, the shared regular face saves the flattening. Otherwise nested lists are merged
 * first: a weight of '300' in one of them gives "Montserrat_light" outside iOS.
 */
function faceFor(style: TextProps['style']) {
  if (!style) return styles.regular;
  const { fontFamily, fontWeight, fontStyle }: TextStyle = StyleSheet.flatten(style) ?? {};
  return FontService.getStyle(fontFamily || currentTheme.fontFamily, fontWeight, fontStyle === 'italic');
}

/** Draws every text of the app. The text size in the phone's settings has no effect on it. */
export const VelmoraText = memo(function VelmoraText(props: VelmoraTextProps) {
  const {
    bold,
    medium,
    light,
    primary,
    gray,
    mediumGray,
    uppercase,
    color,
    size,
    textAlign,
    mt,
    mb,
    ml,
    mr,
    family,
    style,
    ...textProps
  } = props;
  const { dark, colors } = useThemeColors();
  // `textProps` is spread first so that it can't switch font scaling back on. The order of the
  // list settles conflicts: with both `primary` and `gray` the text is gray, and `color` beats
  // both. A `size` of 0 adds nothing, which leaves the 14 of `base`.
  return (
    <Text
      {...textProps}
      allowFontScaling={false}
      style={[
        styles.base,
        dark ? styles.onDark : styles.onLight,
        faceFor(style),
        bold && CommonStyles.textBold,
        medium && CommonStyles.textSemibold,
        light && CommonStyles.textLight,
        primary && { color: colors.textPrimary },
        gray && { color: colors.textGray },
        mediumGray && { color: colors.textMediumGray },
        uppercase && CommonStyles.textUppercase,
        !!color && { color },
        !!size && { fontSize: SIZE(size, 'text') },
        !!textAlign && { textAlign },
        !!mt && { marginTop: mt },
        !!mb && { marginBottom: mb },
        !!ml && { marginLeft: ml },
        !!mr && { marginRight: mr },
        !!family && { fontFamily: family },
        style,
      ]}
    />
  );
});

/**
 * Built once, when the module loads. `faceFor` may refer to it from above because it runs only
 * when a text is drawn.
 */
const styles = StyleSheet.create({
  base: {
    textAlign: 'left',
    backgroundColor: currentTheme.transparent,
    fontSize: SIZE(14, 'text'),
    // Otherwise Android adds a quarter of the font size as padding, nearly all of it below the letters.
    includeFontPadding: false,
  },
  onLight: { color: currentTheme.black },
  onDark: { color: currentTheme.white },
  regular: FontService.getStyle(currentTheme.fontFamily),
});
