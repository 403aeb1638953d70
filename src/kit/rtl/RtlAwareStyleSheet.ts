/*
 * Builds React Native style sheets whose `rtlAware` part is mirrored for right-to-left languages.
 * `create` asks the translator for the direction once per call, flattens each style with
 * `resolve`, and passes the result to `StyleSheet.create`. A sheet therefore keeps the direction
 * it was created with.
 */
import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';

import { translator } from '@/i18n';

/**
 * This table also decides what `directedEntries` lets through, so names that stay the same, such
 * as `textAlign`, must be listed too. A `fontSize` under `rtlAware` is dropped.
 */
const MIRRORED_NAMES = {
  marginLeft: 'marginRight',
  marginRight: 'marginLeft',
  paddingLeft: 'paddingRight',
  paddingRight: 'paddingLeft',
  borderLeftWidth: 'borderRightWidth',
  borderRightWidth: 'borderLeftWidth',
  borderLeftColor: 'borderRightColor',
  borderRightColor: 'borderLeftColor',
  left: 'right',
  right: 'left',
  alignItems: 'alignItems',
  justifyContent: 'justifyContent',
  textAlign: 'textAlign',
} as const;

const MIRRORED_VALUES = new Map<unknown, string>([
  ['flex-start', 'flex-end'],
  ['flex-end', 'flex-start'],
  ['left', 'right'],
  ['right', 'left'],
]);

type DirectedName = keyof typeof MIRRORED_NAMES;
type DirectedStyle = Pick<TextStyle, DirectedName>;
type RtlAwareStyle = (ViewStyle | TextStyle | ImageStyle) & { rtlAware?: DirectedStyle };
type Sheet<Styles> = { [Name in keyof Styles]: Omit<Styles[Name], 'rtlAware'> & Omit<DirectedStyle, 'textAlign'> };

const isDirected = (name: string): name is DirectedName => Object.hasOwn(MIRRORED_NAMES, name);

function directedEntries(style: DirectedStyle, isRtl: boolean) {
  return Object.entries(style).flatMap(([name, value]) => {
    if (!isDirected(name)) return [];
    // Values without a counterpart are kept: right to left, `left: 0` becomes `right: 0`, and
    // `alignItems: 'center'` stays.
    return [isRtl ? [MIRRORED_NAMES[name], MIRRORED_VALUES.get(value) ?? value] : [name, value]];
  });
}

/** Keeps the properties in their order, so that the later of two with the same name wins. */
const resolve = (style: RtlAwareStyle, isRtl: boolean) =>
  Object.fromEntries(
    Object.entries(style).flatMap(entry =>
      entry[0] === 'rtlAware' ? directedEntries(style.rtlAware ?? {}, isRtl) : [entry],
    ),
  );

export const RtlAwareStyleSheet = {
  /** Creates a style sheet. The styles under `rtlAware` are mirrored when the language reads right to left. */
  create<Styles extends Record<string, RtlAwareStyle>>(styles: Styles): Sheet<Styles> {
    const isRtl = translator.rtl();
    const resolved = Object.entries(styles).map(([name, style]) => [name, resolve(style, isRtl)]);
    return StyleSheet.create(Object.fromEntries(resolved));
  },
};
