import { useState } from 'react';
import { StyleSheet, type TextInputProps, type ViewStyle } from 'react-native';

import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';
import { translator } from '@/i18n';
import { withPlainCharacters } from '@/services/format/texts';

import { SIZE } from '../sizes';
import { FontService } from '../text/FontService';

/** This colour is visible on light and on dark pages. The theme's own border colour vanishes on white. */
export const FIELD_BORDER = currentTheme.gray.slate;

/** An iPhone's browsers zoom in on a field with smaller letters, and don't zoom out again. Only they know this property. */
const SMALLEST_TEXT = platform.isBrowser && CSS.supports('-webkit-touch-callout', 'none') ? 16 : 0;

/** The styles that all text inputs share. The box around the text shows the focus, so the text itself has no ring. */
export const textBox = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderRadius: 10 },
  raised: { boxShadow: '0 0 0 1px rgba(36, 55, 70, 0.22), 0 1px 6px rgba(0, 0, 0, 0.16)' },
  text: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    ...FontService.getStyle(currentTheme.fontFamily),
    fontSize: Math.max(SIZE(14, 'text'), SMALLEST_TEXT),
    textAlign: translator.rtl() ? 'right' : 'left',
    textAlignVertical: 'center',
    includeFontPadding: false,
    ...(platform.isBrowser && { outlineWidth: 0, boxShadow: 'none', borderRadius: 9 }),
  },
});

/** Returns a ring that lies over the box's border and takes no room. */
export const focusRing = (color: string): ViewStyle => ({
  outlineStyle: 'solid',
  outlineWidth: 2,
  outlineOffset: -1,
  outlineColor: color,
});

/**
 * Returns the props that tell screen readers a text input's name and error. Without a label, the placeholder is the name.
 * Android's screen reader reads the placeholder or the typed text in place of the label, but always adds the hint.
 */
export function spokenTexts(input: TextInputProps, error?: string): TextInputProps {
  const { placeholder, 'aria-label': label = placeholder } = input;
  const ignoresLabel = platform.os === 'android' && !platform.isBrowser && placeholder && placeholder !== label;
  return ignoresLabel
    ? { 'aria-label': undefined, accessibilityHint: [label, error].filter(Boolean).join(', ') }
    : { 'aria-label': label, accessibilityHint: error };
}

/**
 * Returns the text that an input shows, and a function that the input calls with what the customer types. The input
 * shows her own text while `value` is the same in plain characters. If the app changed it, the phone would end her
 * dictation, or the composition of a Chinese word.
 */
export function useTypedText(value?: string) {
  const [typed, setTyped] = useState('');
  // If `value` is empty, so is the input. Otherwise it would keep characters that the customer can't see.
  return [value && withPlainCharacters(typed) === value ? typed : value, setTyped] as const;
}

type FocusHandlers = Pick<TextInputProps, 'onFocus' | 'onBlur'>;

/** Returns whether a text input has the focus, and the handlers to give to that input. They also call `listeners`. */
export function useFocus(...listeners: FocusHandlers[]): [boolean, FocusHandlers] {
  const [isFocused, setFocused] = useState(false);
  return [
    isFocused,
    {
      onFocus(event) {
        setFocused(true);
        listeners.forEach(listener => listener.onFocus?.(event));
      },
      onBlur(event) {
        setFocused(false);
        listeners.forEach(listener => listener.onBlur?.(event));
      },
    },
  ];
}
