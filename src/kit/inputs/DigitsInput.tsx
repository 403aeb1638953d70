import { memo, useImperativeHandle, useRef } from 'react';
import { Pressable, StyleSheet, View, type TextInput } from 'react-native';

import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';
import { withoutSpaces } from '@/services/format/texts';

import { VelmoraText } from '../text/VelmoraText';
import { readableOn } from '../theme/readable';
import { useThemeColors } from '../theme/ThemeColors';
import { hoshiColors } from './hoshiColors';
import { HoshiInput, type HoshiInputPropsType } from './HoshiInput';
import { focusRing, useFocus } from './textBox';

function Boxes({ maxLength, ref, ...props }: HoshiInputPropsType & { maxLength: number }) {
  const { input, meta } = props;
  const colors = hoshiColors(useThemeColors());
  const field = useRef<TextInput>(null);
  useImperativeHandle<TextInput | null, TextInput | null>(ref, () => field.current);
  const [isFocused, focusHandlers] = useFocus(props);
  const nextBox = Math.min(input.value.length, maxLength - 1);

  return (
    <Pressable accessible={false} tabIndex={-1} onPress={() => field.current?.focus()}>
      <View aria-hidden style={styles.row}>
        {Array.from({ length: maxLength }, (_, position) => (
          <View
            key={position}
            style={[
              styles.box,
              position < input.value.length && styles.filled,
              meta.touched && !!meta.error && { borderColor: colors.errorBorder },
              isFocused && position === nextBox && [focusRing(colors.focus), styles.overBorder],
            ]}
          >
            <VelmoraText bold color={readableOn(currentTheme.primaryColor)} style={styles.digit}>
              {input.value[position]}
            </VelmoraText>
          </View>
        ))}
      </View>
      <HoshiInput
        {...props}
        {...focusHandlers}
        ref={field}
        // The caret doesn't show in this field anyway. Without one, Android wouldn't offer to paste.
        caretHidden={platform.os === 'ios'}
        hideError
        wrapperContainerStyle={styles.field}
        style={styles.fieldBox}
        textInputStyle={styles.fieldText}
      />
    </Pressable>
  );
}

/** A field for a code, with one box for each character. The web build shows a plain field. */
export const DigitsInput = memo(function DigitsInput({ maxLength = 4, ...props }: HoshiInputPropsType) {
  // Shortened here and not by the field's own `maxLength`, which would count the spaces of a pasted code.
  const onChange = (text: string) => props.input.onChange(withoutSpaces(text).slice(0, maxLength));
  const fieldProps = { ...props, input: { ...props.input, onChange } };
  return platform.isPhone ? <Boxes {...fieldProps} maxLength={maxLength} /> : <HoshiInput {...fieldProps} />;
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8, paddingVertical: 4 },
  box: {
    flexShrink: 1,
    width: 40,
    height: 40,
    borderRadius: 10,
    borderWidth: 2,
    borderColor: currentTheme.primaryColor,
    alignItems: 'center',
    justifyContent: 'center',
  },
  filled: { backgroundColor: currentTheme.primaryColor },
  overBorder: { outlineOffset: -2 },
  digit: { fontSize: 16 },
  // The field lies over the boxes, so that a code can be pasted. Phones' screen readers skip a fully transparent view.
  field: { ...StyleSheet.absoluteFill, opacity: platform.isBrowser ? 0 : 0.02 },
  fieldBox: { height: '100%' },
  // The text is so small that every tap lands behind it, so that typing always continues at the end.
  fieldText: { fontSize: 1, paddingHorizontal: 0 },
});
