import type { TextStyle, ViewStyle } from 'react-native';

import { currentTheme } from '@/config/themes';

import { SIZE } from '../sizes';
import { alarmColor, readableOn, type Fill } from '../theme/readable';
import type { ColorSet } from '../theme/ThemeColors';

interface Look {
  fill?: Fill;
  body?: ViewStyle;
  /** If it is left out, the label is white or dark gray, depending on the fill. */
  labelColor?: string;
  label?: TextStyle;
}

const smallLabel: TextStyle = { fontSize: SIZE(12, 'text'), lineHeight: SIZE(16) };

/** The looks in the order in which they are applied: a later one wins. */
function looksIn({ dark, colors }: ColorSet) {
  // In dark mode the fill is darker, as white text isn't quite readable on that mode's light gray.
  const light = { fill: dark ? currentTheme.gradient.navy[0] : colors.textLightGray, labelColor: colors.textGray };
  const alarm = alarmColor(dark);
  return {
    secondaryButtonColors: {
      fill: colors.background,
      body: { borderWidth: 1, borderColor: colors.linePrimary },
      labelColor: colors.linePrimary,
    },
    destructiveColors: { fill: colors.background, body: { borderWidth: 1, borderColor: alarm }, labelColor: alarm },
    inactiveColors: { fill: currentTheme.inactive },
    lightButtonColors: light,
    neutralColors: light,
    yellowButtonColors: { fill: currentTheme.pastelYellow, labelColor: currentTheme.black },
    brightBlueButtonColors: { fill: currentTheme.brightBlue },
    whiteButtonColors: { fill: currentTheme.white, labelColor: currentTheme.secondaryColor },
    semiRounded: { body: { borderRadius: 10 } },
    medium: { body: { height: SIZE(35) } },
    small: { body: { height: SIZE(30) }, label: smallLabel },
    smallText: { label: smallLabel },
    extraSmall: { body: { height: SIZE(30), borderWidth: 1 }, label: { fontSize: SIZE(12) } },
    uppercase: { label: { textTransform: 'uppercase' } },
  } satisfies Record<string, Look>;
}

export type LookInputs = Partial<Record<keyof ReturnType<typeof looksIn>, boolean>> & {
  gradient?: boolean;
  /** Takes the gradient "ombrelBlue" instead of "pastelBlue". It has no effect without `gradient`. */
  ombrelBlueButtonColors?: boolean;
  customColors?: string;
  /** Has no effect without `customColors`. */
  customTextColors?: string;
};

function gradientOf({ gradient, yellowButtonColors, ombrelBlueButtonColors }: LookInputs) {
  if (!gradient || yellowButtonColors) return undefined;
  return currentTheme.gradient[ombrelBlueButtonColors ? 'ombrelBlue' : 'pastelBlue'];
}

/**
 * Combines the looks that are switched on. `ownFill` is a background colour from the caller's style: the label must be
 * readable on it too.
 */
export function fullButtonLook(inputs: LookInputs, colorSet: ColorSet, ownFill?: string) {
  const isOn: Record<string, unknown> = inputs;
  const looks = Object.entries<Look>(looksIn(colorSet)).flatMap(([name, look]) => (isOn[name] ? [look] : []));
  const colored = looks.findLast(look => look.fill);
  const { customColors, customTextColors } = inputs;

  const plainFill = ownFill ?? (customColors || colored?.fill) ?? currentTheme.primaryColor;
  const fill = gradientOf(inputs) ?? plainFill;
  return {
    fill,
    body: [
      { borderColor: typeof fill === 'string' ? fill : fill[0] },
      ...looks.map(look => look.body),
      !!customColors && { borderColor: customColors },
    ],
    label: looks.map(look => look.label),
    labelColor: readableOn(fill, customColors ? undefined : colored?.labelColor),
    customLabelColor: customColors ? customTextColors : undefined,
  };
}
