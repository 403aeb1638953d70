import { memo, useId, type ReactNode, type Ref } from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { withPlainCharacters } from '@/services/format/texts';
import type { FieldProps } from '@/services/forms';

import { TOUCH_TARGET } from '../buttons/touchArea';
import { SIZE } from '../sizes';
import { ErrorText } from '../text/ErrorText';
import { VelmoraText } from '../text/VelmoraText';
import { useThemeColors } from '../theme/ThemeColors';
import { hoshiColors, type HoshiLook } from './hoshiColors';
import { focusRing, spokenTexts, textBox, useFocus, useTypedText } from './textBox';

const settingsOfType = {
  text: {},
  email: { autoCorrect: false, keyboardType: 'email-address', autoCapitalize: 'none' },
  // Beside a visible password, an iPhone's usual keyboard types curved quotes, which other keyboards can't type again.
  password: { autoCorrect: false, secureTextEntry: true, autoCapitalize: 'none', keyboardType: 'ascii-capable' },
  digits: { keyboardType: 'numeric' },
} satisfies Record<string, TextInputProps>;

export interface HoshiInputPropsType
  extends FieldProps, HoshiLook, Omit<TextInputProps, 'style' | 'value' | 'onChange'> {
  type?: keyof typeof settingsOfType;
  /** Keeps the placeholder visible, as a small label above the value. */
  inlineLabel?: boolean;
  /** Makes the field read-only and pale. `editable={false}` only makes it read-only. */
  disabled?: boolean;
  icon?: ReactNode;
  iconLeft?: ReactNode;
  /** Hides the error message. The border still shows the error. */
  hideError?: boolean;
  errorNumberOfLines?: number;
  errorStyle?: StyleProp<TextStyle>;
  /** The style of the box. */
  style?: StyleProp<ViewStyle>;
  /** The style of the box and its message together. */
  wrapperContainerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  textInputStyle?: StyleProp<TextStyle>;
  ref?: Ref<TextInput>;
}

/**
 * The text input of forms: the `component` of a `Field`. Shows what the customer types, and gives the form plain
 * characters.
 */
export const HoshiInput = memo(function HoshiInput({
  input,
  meta,
  type = 'text',
  inlineLabel,
  disabled,
  dark,
  white,
  inversedColors,
  isKeyboardOpen,
  icon,
  iconLeft,
  hideError,
  errorNumberOfLines = 1,
  errorStyle,
  style,
  wrapperContainerStyle,
  inputStyle,
  textInputStyle,
  ...rest
}: HoshiInputPropsType) {
  const mode = useThemeColors();
  const colors = hoshiColors({ dark: dark ?? mode.dark, white, inversedColors, isKeyboardOpen });
  const [isFocused, focusHandlers] = useFocus(input, rest);
  const [shown, setTyped] = useTypedText(input.value);
  const errorId = useId();

  const error = meta.touched ? meta.error : undefined;
  const message = hideError ? undefined : error;
  const showsLabel = Boolean(inlineLabel && rest.placeholder && input.value);

  function onChangeText(typed: string) {
    // A number field shows the form's digits. Otherwise a customer who types Arabic ones would see both kinds in one
    // number.
    if (type !== 'digits' && rest.keyboardType !== 'phone-pad') setTyped(typed);
    // A password stays exactly as it is typed.
    const text = type === 'password' ? typed : withPlainCharacters(typed);
    input.onChange(text);
    rest.onChangeText?.(text);
  }

  return (
    <View style={wrapperContainerStyle}>
      <View
        style={[
          textBox.row,
          styles.box,
          { backgroundColor: colors.background, borderColor: colors.border },
          white && [textBox.raised, styles.borderless],
          !!error && { borderColor: colors.errorBorder },
          style,
          isFocused && focusRing(error ? colors.errorBorder : colors.focus),
        ]}
      >
        {iconLeft ? <View style={styles.iconLeft}>{iconLeft}</View> : null}
        <View style={styles.textArea}>
          <TextInput
            aria-invalid={Boolean(error)}
            aria-describedby={message ? errorId : undefined}
            aria-disabled={disabled}
            allowFontScaling={false}
            editable={!disabled}
            underlineColorAndroid="transparent"
            selectionColor={colors.selection}
            placeholderTextColor={colors.placeholder}
            {...settingsOfType[type]}
            {...rest}
            {...spokenTexts(rest, error)}
            {...focusHandlers}
            onChangeText={onChangeText}
            value={shown}
            style={[
              textBox.text,
              styles.text,
              { color: colors.text },
              inputStyle,
              disabled && styles.disabled,
              showsLabel && styles.belowLabel,
              textInputStyle,
            ]}
          />
          {showsLabel && (
            <VelmoraText aria-hidden bold size={10} color={colors.label} numberOfLines={1} style={styles.label}>
              {rest.placeholder}
            </VelmoraText>
          )}
        </View>
        {icon ? <View style={styles.icon}>{icon}</View> : null}
      </View>
      <ErrorText
        id={errorId}
        text={message}
        mt={6}
        color={colors.errorText}
        numberOfLines={errorNumberOfLines}
        style={errorStyle}
      />
    </View>
  );
});

const INSET = 14;

const styles = StyleSheet.create({
  box: { width: '100%', height: Math.max(SIZE(52), TOUCH_TARGET + 2), borderWidth: 1 },
  // The border is transparent, not missing, so that the text doesn't jump when an error colours the border.
  borderless: { borderColor: 'transparent' },
  textArea: { flex: 1, alignSelf: 'stretch' },
  text: { paddingHorizontal: INSET },
  belowLabel: { paddingTop: SIZE(16) },
  disabled: { opacity: 0.5 },
  label: { position: 'absolute', top: SIZE(8), start: INSET, end: INSET, pointerEvents: 'none' },
  iconLeft: { marginStart: INSET },
  icon: { marginEnd: INSET },
});
