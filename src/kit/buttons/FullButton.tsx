import { useLayoutEffect, useRef } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ActivityIndicatorProps,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { currentTheme } from '@/config/themes';
import { rememberFocus } from '@/device/browser/rememberFocus';
import { Toast } from '@/services/toast';

import { Icon, type GlyphName } from '../icons/Icon';
import { SIZE } from '../sizes';
import { VelmoraText } from '../text/VelmoraText';
import { Surface } from '../theme/Surface';
import { useThemeColors } from '../theme/ThemeColors';
import { ActivityIndicator } from './ActivityIndicator';
import { Button, pressInputsOf, type PressInputs } from './Button';
import { withoutEmphasis } from './EmphasizedSubText';
import { fullButtonLook, type LookInputs } from './fullButtonLooks';
import { touchArea } from './touchArea';

export interface FullButtonProps extends LookInputs, PressInputs {
  text?: string;
  /** Shows a spinner and takes no presses. */
  isLoading?: boolean;
  loadingSize?: ActivityIndicatorProps['size'];
  /** Margins and placement of the whole button. */
  marginStyle?: StyleProp<ViewStyle>;
  /** The style of the button's body. It wins over the button's own styles. */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  iconSource?: GlyphName;
  iconRightSource?: GlyphName;
  iconRightSize?: number;
  iconRightColor?: string;
  /** Draws `imageSource` before the label, in place of the glyphs. */
  emphasizeSubText?: boolean;
  imageSource?: ImageSourcePropType;
}

const GLYPH_SIZE = 16;
const RIGHT_GLYPH_INSET = 10;

function Content({ labelStyle, color, ...props }: FullButtonProps & { labelStyle: TextStyle; color: string }) {
  const { text = '', emphasizeSubText, imageSource, iconRightSize = GLYPH_SIZE } = props;
  const rightGlyph = !emphasizeSubText && props.iconRightSource;
  return (
    <View style={[styles.content, rightGlyph && { paddingHorizontal: RIGHT_GLYPH_INSET + iconRightSize + 4 }]}>
      {emphasizeSubText ? (
        imageSource && <Image source={imageSource} resizeMode="contain" aria-hidden style={styles.image} />
      ) : (
        <Icon name={props.iconSource} size={GLYPH_SIZE} color={color} />
      )}
      <VelmoraText bold numberOfLines={1} style={labelStyle}>
        {withoutEmphasis(text)}
      </VelmoraText>
      {rightGlyph && (
        <Icon name={rightGlyph} size={iconRightSize} color={props.iconRightColor ?? color} style={styles.rightGlyph} />
      )}
    </View>
  );
}

/** The app's main button. */
export function FullButton(props: FullButtonProps) {
  const { text, disabled, isLoading, style, onPress } = props;
  const frame = useRef<View>(null);
  const returnFocus = useRef<() => void>(undefined);
  useLayoutEffect(() => {
    if (!isLoading) returnFocus.current?.();
  }, [isLoading]);
  const { backgroundColor }: ViewStyle = StyleSheet.flatten(style) ?? {};
  const ownFill = typeof backgroundColor === 'string' ? backgroundColor : undefined;
  const look = fullButtonLook(props, useThemeColors(), ownFill);

  const body = StyleSheet.flatten<ViewStyle>([styles.body, look.body, disabled && styles.disabled, style]);
  const labelStyle = StyleSheet.flatten<TextStyle>([
    styles.label,
    { color: look.labelColor },
    look.label,
    props.textStyle,
    !!look.customLabelColor && { color: look.customLabelColor },
    props.buttonTextStyle,
  ]);
  const color = typeof labelStyle.color === 'string' ? labelStyle.color : look.labelColor;
  const height = typeof body.height === 'number' ? body.height : undefined;

  return (
    <View ref={frame} style={props.marginStyle}>
      <Button
        role="button"
        aria-label={text && withoutEmphasis(text)}
        aria-busy={isLoading}
        activeOpacity={0.95}
        {...pressInputsOf(props)}
        onPress={
          onPress &&
          (() => {
            Toast.hideError();
            returnFocus.current = rememberFocus(frame.current);
            onPress();
          })
        }
        disabled={disabled || isLoading}
        style={[{ borderRadius: body.borderRadius }, touchArea({ height })]}
      >
        <Surface fill={look.fill} style={body}>
          {isLoading ? (
            <ActivityIndicator aria-hidden size={props.loadingSize} color={color} />
          ) : (
            <Content {...props} labelStyle={labelStyle} color={color} />
          )}
        </Surface>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  body: {
    height: SIZE(50),
    borderRadius: currentTheme.buttons.borderRadius,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { opacity: 0.5 },
  content: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: SIZE(12),
  },
  label: { flexShrink: 1, fontSize: SIZE(16, 'text'), lineHeight: SIZE(24), letterSpacing: 0.15, textAlign: 'center' },
  image: { width: SIZE(24), height: SIZE(24) },
  rightGlyph: { position: 'absolute', end: RIGHT_GLYPH_INSET },
});
