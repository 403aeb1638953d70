/*
 * Draws a choice in a list as a mark, an optional picture or large title, and the texts. In its
 * normal state the whole row is a radio button that calls `onSelect`. With `isEditing` it stops
 * being one, and a text field takes the subtitle's place and reports each edit through
 * `subtitleChanged`. The row keeps no state, so the parent decides what is selected and stores the
 * edits.
 */
import { memo } from 'react';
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
import { t } from '@/i18n';

import { Button } from '../buttons/Button';
import { TOUCH_TARGET } from '../buttons/touchArea';
import { VelmoraTextInput } from '../inputs/VelmoraTextInput';
import { VelmoraText } from '../text/VelmoraText';
import { CommonStyles } from '../theme/CommonStyles';
import { brandTextColor, quietTextColor } from '../theme/readable';
import { useThemeColors } from '../theme/ThemeColors';
import { RadioMark, type RadioMarkProps } from './RadioMark';

interface ListItemRadioProps extends RadioMarkProps {
  title: string;
  titleTextStyle?: StyleProp<TextStyle>;
  onSelect?: () => void;
  /**
   * Stops presses and greys the title and the glyph. The text field does not receive it.
   */
  disabled?: boolean;
  /** Passed to `subtitleChanged` with each edit. */
  id?: number | string;
  /**
   * While editing this is only the field's first value. A later change to it does not replace what
   * has been typed.
   */
  subtitle?: string;
  /**
   * Moves the subtitle from above the title to below the title and descriptions, and lets a free
   * price stand out.
   */
  showBelowTitle?: boolean;
  subtitleChanged?: (change: { id?: number | string; subtitle: string }) => void;
  subtitlePlaceholder?: string;
  descriptions?: readonly string[];
  leftTitle?: string;
  imgSource?: ImageSourcePropType;
  imgStyle?: StyleProp<ImageStyle>;
  imgBorderRadius?: number;
  styleLeftContainer?: StyleProp<ViewStyle>;
  stylesInnerContainer?: StyleProp<ViewStyle>;
  /**
   * Reverses the whole row and not just the mark: the texts come first, then the picture, then the
   * mark.
   */
  radioOnRight?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

function Subtitle({ subtitle, showBelowTitle }: ListItemRadioProps) {
  const { dark } = useThemeColors();
  if (!subtitle) return null;
  // Compares with the translated word, so the caller must pass exactly `t('prices.free')`. The
  // same text above the title stays quiet.
  const isFree = showBelowTitle && subtitle === t('prices.free');
  return (
    <VelmoraText size={15} bold={isFree} color={isFree ? brandTextColor(dark) : quietTextColor(dark)}>
      {subtitle}
    </VelmoraText>
  );
}

export const ListItemRadio = memo(function ListItemRadio(props: ListItemRadioProps) {
  const { title, selected = false, disabled, isEditing, showBelowTitle, leftTitle, imgSource } = props;
  const { dark, colors } = useThemeColors();
  const selectedBackground = dark ? colors.backgroundLight : '#f1f1f1';
  // While editing, the button gets no role, handler or `disabled`, so a tap meant for the field
  // cannot select the row. The selected background is dropped too. `RadioMark` takes its inputs
  // from the same props, but `iconColor` is set after them, so that grey wins in a disabled row.
  return (
    <Button
      {...(!isEditing && { role: 'radio', 'aria-checked': selected, onPress: props.onSelect, disabled })}
      testID={props.testID}
      style={[
        styles.row,
        { backgroundColor: selected && !isEditing ? selectedBackground : colors.background },
        props.radioOnRight && styles.reversed,
        props.style,
      ]}
    >
      <RadioMark {...props} iconColor={disabled ? currentTheme.grey : props.iconColor} />
      {Boolean(imgSource ?? leftTitle) && (
        <View style={[styles.left, !!leftTitle && CommonStyles.flex, props.styleLeftContainer]}>
          {!!imgSource && (
            <Image
              source={imgSource}
              aria-hidden
              style={[styles.image, { borderRadius: props.imgBorderRadius }, props.imgStyle]}
            />
          )}
          {!!leftTitle && (
            <VelmoraText bold primary size={24}>
              {leftTitle}
            </VelmoraText>
          )}
        </View>
      )}
      <View style={[styles.texts, props.stylesInnerContainer]}>
        {isEditing && (
          <VelmoraTextInput
            aria-label={props.subtitlePlaceholder ?? title}
            defaultValue={props.subtitle}
            placeholder={props.subtitlePlaceholder}
            onChangeText={subtitle => props.subtitleChanged?.({ id: props.id, subtitle })}
            containerStyle={CommonStyles.mb5}
          />
        )}
        {!isEditing && !showBelowTitle && <Subtitle {...props} />}
        <VelmoraText color={disabled ? currentTheme.grey : undefined} style={props.titleTextStyle}>
          {title}
        </VelmoraText>
        {props.descriptions?.map((description, line) => (
          <VelmoraText key={line} size={15}>
            {description}
          </VelmoraText>
        ))}
        {!isEditing && showBelowTitle && <Subtitle {...props} />}
      </View>
    </Button>
  );
});

/**
 * The minimum height keeps a row with a single short line large enough to touch.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 14,
    borderRadius: 10,
  },
  reversed: { flexDirection: 'row-reverse' },
  left: { alignItems: 'flex-start' },
  image: { width: 40, height: 40 },
  texts: { flex: 2, gap: 2 },
});
