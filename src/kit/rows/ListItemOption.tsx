/*
 * Draws one pressable card from a flat set of props: pictures at the start, then texts, or a
 * spinner in their place while it loads. `ListItemOption` passes all its props to `Pictures` and
 * `Texts`, which each pick their own. It also decides from `selected` and `onPress` whether the
 * card is a radio button, and layers the card's styles so that later states win over earlier ones.
 */
import { memo, type ReactNode } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { currentTheme } from '@/config/themes';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { Button, pressInputsOf, type PressInputs } from '../buttons/Button';
import type { GlyphName } from '../icons/Icon';
import { IconRound } from '../icons/IconRound';
import { SIZE } from '../sizes';
import { VelmoraText } from '../text/VelmoraText';
import { CommonStyles } from '../theme/CommonStyles';
import type { Fill } from '../theme/readable';
import { useThemeColors } from '../theme/ThemeColors';

interface PictureProps {
  icon?: GlyphName;
  iconSize?: number;
  /** The side of the glyph's background. */
  iconWidth?: number;
  iconBgRadius?: number;
  iconBackground?: Fill;
  noGradientIcon?: boolean;
  /** The glyph's colour. */
  color?: string;
  /**
   * Zero counts as not set, here and for `iconSize` and `imageSize`, so it gives the default and
   * cannot remove the gap.
   */
  iconMarginRight?: number;
  iconStyle?: StyleProp<ViewStyle>;
  iconBadge?: ReactNode;
  image?: ImageSourcePropType;
  imageSize?: number;
  imageStyle?: StyleProp<ImageStyle>;
}

interface TextProps {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  description?: string;
  descriptionStyle?: StyleProp<TextStyle>;
  rightText?: string;
  rightTextStyle?: StyleProp<TextStyle>;
  /** Drawn below the description. */
  additional?: ReactNode;
  additionalRight?: ReactNode;
  /** Drawn below the texts and the right side. */
  additionalBottom?: ReactNode;
  textContainer?: StyleProp<ViewStyle>;
}

export interface ListItemOptionProps extends PictureProps, TextProps, PressInputs {
  isLoading?: boolean;
  /** If it is set, even to false, the row is a radio button. */
  selected?: boolean;
  /**
   * Keeps a disabled row at full opacity. It changes only the look, not whether the row can be
   * pressed.
   */
  noDisabledStyled?: boolean;
  /**
   * Has an effect only in dark mode, where it replaces the card's shadow with a white border.
   */
  darkWithLine?: boolean;
  style?: StyleProp<ViewStyle>;
}

const GAP = SIZE(16);

function Pictures({ icon, image, iconBadge, imageSize, ...props }: PictureProps) {
  const side = imageSize || SIZE(48);
  // The badge follows the glyph and also the image, so a row with both shows it twice, and a row
  // with neither shows none.
  return (
    <>
      {icon && (
        <IconRound
          name={icon}
          size={props.iconSize || 26}
          color={props.color}
          gradient={!props.noGradientIcon}
          bgColor={props.iconBackground ?? currentTheme.gradient.pastelBlue}
          bgSize={props.iconWidth}
          bgRadius={props.iconBgRadius}
          style={[{ marginEnd: props.iconMarginRight || GAP }, props.iconStyle]}
        />
      )}
      {icon && iconBadge}
      {!!image && (
        <Image
          source={image}
          resizeMode="contain"
          aria-hidden
          style={[{ width: side, height: side, marginEnd: GAP }, props.imageStyle]}
        />
      )}
      {!!image && iconBadge}
    </>
  );
}

/**
 * The description gets its top margin of 4 only below a title. The `!!` checks keep an empty
 * string from being drawn as bare text outside a text element, which React Native does not allow.
 */
function Texts({ title, description, rightText, ...props }: TextProps) {
  return (
    <View style={CommonStyles.flex}>
      <View style={[styles.titleRow, props.textContainer]}>
        <View style={CommonStyles.flex}>
          {!!title && (
            <VelmoraText bold style={props.titleStyle}>
              {title}
            </VelmoraText>
          )}
          {!!description && (
            <VelmoraText size={12} mt={title ? 4 : 0} style={props.descriptionStyle}>
              {description}
            </VelmoraText>
          )}
          {props.additional}
        </View>
        {!!rightText && <VelmoraText style={[styles.rightText, props.rightTextStyle]}>{rightText}</VelmoraText>}
        {props.additionalRight}
      </View>
      {props.additionalBottom}
    </View>
  );
}

/** A row of a menu or of a list of choices, drawn as a card. */
export const ListItemOption = memo(function ListItemOption(props: ListItemOptionProps) {
  const { selected, disabled, isLoading } = props;
  const { dark, colors } = useThemeColors();
  const isLined = dark && props.darkWithLine;
  // A row without `onPress` is no radio button even if `selected` is set, though it still gets the
  // selected look.
  const isChoice = selected !== undefined && Boolean(props.onPress);
  // The spinner replaces the texts, so a loading row that can be pressed takes its name from
  // `title`. The inputs from `pressInputsOf` are spread last and win over the role and label set
  // here. In the styles, the selected row's shadow must follow `lined`, which would otherwise
  // remove it: a selected, lined row has a white border with a 2px inset line, a plain selected
  // one has a coloured border with 1px.
  return (
    <Button
      {...(isChoice && { role: 'radio', 'aria-checked': selected })}
      {...(isLoading && props.onPress && { 'aria-busy': true, 'aria-label': props.title })}
      {...pressInputsOf(props)}
      style={[
        styles.card,
        { backgroundColor: colors.card },
        selected ? { borderColor: colors.linePrimary } : styles.raised,
        disabled && !props.noDisabledStyled && styles.disabled,
        isLined && styles.lined,
        // Makes the selected row's border thicker, the more so where the other rows have a white border too.
        selected && { boxShadow: `inset 0 0 0 ${isLined ? 2 : 1}px ${colors.linePrimary}` },
        props.style,
      ]}
    >
      <Pictures {...props} />
      {isLoading ? <ActivityIndicator style={CommonStyles.flex} /> : <Texts {...props} />}
    </Button>
  );
});

/**
 * The card has a transparent border from the start, so a row keeps its size when selection colours
 * it.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: GAP,
    marginBottom: SIZE(18),
    borderRadius: 10,
    borderWidth: 1,
    borderColor: currentTheme.transparent,
  },
  raised: { boxShadow: '0 1px 4px rgba(0, 0, 0, 0.25)' },
  lined: { borderColor: currentTheme.white, boxShadow: 'none' },
  disabled: { opacity: 0.7 },
  titleRow: { flexDirection: 'row', alignItems: 'center' },
  rightText: { alignSelf: 'flex-start', marginStart: 20 },
});
