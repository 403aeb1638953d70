import { processColor } from 'react-native';

import { currentTheme, type ColorStops } from '@/config/themes';

/** One colour, or the stops of a gradient. */
export type Fill = string | ColorStops;

const READABLE_CONTRAST = 4.5;

/** Nothing for a colour that lets through so much that what lies beneath decides. */
function luminanceOf(color: string): number | undefined {
  const argb = processColor(color);
  if (typeof argb !== 'number' || argb >>> 24 < 128) return undefined;
  const channel = (shift: number) => {
    const share = ((argb >>> shift) & 0xff) / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  };
  return 0.2126 * channel(16) + 0.7152 * channel(8) + 0.0722 * channel(0);
}

/** On a gradient the worst stop counts. What can't be known passes. */
function contrastOn(surface: Fill, color: string): number {
  const front = luminanceOf(color);
  const ratios = [surface].flat().map(stop => {
    const back = luminanceOf(stop);
    if (front === undefined || back === undefined) return Infinity;
    return (Math.max(front, back) + 0.05) / (Math.min(front, back) + 0.05);
  });
  return Math.min(...ratios);
}

/** The colour of a label or glyph on a surface: `wanted` where it can be read, else the better of white and dark. */
export function readableOn(surface: Fill | undefined, wanted = currentTheme.white): string {
  if (!surface || contrastOn(surface, wanted) >= READABLE_CONTRAST) return wanted;
  const { white, gray } = currentTheme;
  return contrastOn(surface, white) >= contrastOn(surface, gray.dark) ? white : gray.dark;
}

/** Text in the brand's blue: the deep one on light surfaces, the light one on dark ones. */
export const brandTextColor = (dark: boolean) => (dark ? currentTheme.primaryColor : currentTheme.secondaryColor);

/** Text that steps back and can still be read: a placeholder must not pass for a value. */
export const quietTextColor = (dark: boolean) => (dark ? currentTheme.inactive : currentTheme.gradient.navy[0]);

/** Text that tells of a fault, or warns of a loss. */
export const alarmColor = (dark: boolean) => (dark ? currentTheme.errorColor : currentTheme.passwordStrength.error);
