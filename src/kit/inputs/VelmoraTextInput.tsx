import type { Ref } from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';

import { Button } from '../buttons/Button';
import { TOUCH_TARGET } from '../buttons/touchArea';
import { Icon, type GlyphName } from '../icons/Icon';
import { SIZE } from '../sizes';
import { quietTextColor, readableOn } from '../theme/readable';
import { useThemeColors } from '../theme/ThemeColors';
import { focusRing, spokenTexts, textBox, useFocus } from './textBox';

export interface VelmoraTextInputProps extends TextInputProps {
  iconLeft?: GlyphName;
  iconLeftSize?: number;
  iconLeftColor?: string;
  iconLeftStyle?: StyleProp<TextStyle>;
  /** Called by the clear button, which shows only if this is set and `value` isn't empty. */
  onClearText?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<TextInput>;
}

export function VelmoraTextInput({
  iconLeft,
  iconLeftSize = 20,
  iconLeftColor,
  iconLeftStyle,
  onClearText,
  containerStyle,
  style,
  ...rest
}: VelmoraTextInputProps) {
  const { dark, colors } = useThemeColors();
  const [isFocused, focusHandlers] = useFocus(rest);
  return (
    <View
      style={[
        textBox.row,
        textBox.raised,
        { backgroundColor: colors.background },
        dark && styles.onDark,
        containerStyle,
        isFocused && focusRing(colors.linePrimary),
      ]}
    >
      <Icon
        name={iconLeft}
        size={SIZE(iconLeftSize)}
        color={iconLeftColor ?? colors.textGray}
        style={[styles.glyph, iconLeftStyle]}
      />
      <TextInput
        allowFontScaling={false}
        placeholderTextColor={quietTextColor(dark)}
        {...rest}
        {...spokenTexts(rest)}
        {...focusHandlers}
        style={[textBox.text, styles.text, { color: colors.textGray }, style]}
      />
      {onClearText && !!rest.value && (
        <Button aria-label={t('delete')} onPress={onClearText} activeOpacity={0.6} style={styles.clear}>
          <View style={styles.disc}>
            <Icon name="cross" size={12} color={readableOn(currentTheme.primaryColor)} />
          </View>
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  onDark: { borderWidth: 1, borderColor: currentTheme.white },
  glyph: { marginStart: 14 },
  text: { minHeight: TOUCH_TARGET, paddingHorizontal: 12 },
  clear: {
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: TOUCH_TARGET / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: {
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: currentTheme.primaryColor,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
