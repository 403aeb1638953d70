import { processColor } from 'react-native';

import { currentTheme, type ColorStops } from '@/config/themes';

/** One colour, or the stops of a gradient. */
export type Fill = string | ColorStops;

const READABLE_CONTRAST = 4.5;

/** Returns undefined for a mostly transparent colour, whose look depends on what lies beneath it. */
function luminanceOf(color: string): number | undefined {
  const argb = processColor(color);
  if (typeof argb !== 'number' || argb >>> 24 < 128) return undefined;
  const channel = (shift: number) => {
    const share = ((argb >>> shift) & 0xff) / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  };
  return 0.2126 * channel(16) + 0.7152 * channel(8) + 0.0722 * channel(0);
}

/** On a gradient the colour with the lowest contrast counts. Mostly transparent colours count as readable. */
function contrastOn(surface: Fill, color: string): number {
  const front = luminanceOf(color);
  const ratios = [surface].flat().map(stop => {
    const back = luminanceOf(stop);
    if (front === undefined || back === undefined) return Infinity;
    return (Math.max(front, back) + 0.05) / (Math.min(front, back) + 0.05);
  });
  return Math.min(...ratios);
}

/** Returns a readable colour for a label or glyph: `wanted` if its contrast is high enough, else white or dark gray. */
export function readableOn(surface: Fill | undefined, wanted = currentTheme.white): string {
  if (!surface || contrastOn(surface, wanted) >= READABLE_CONTRAST) return wanted;
  const { white, gray } = currentTheme;
  return contrastOn(surface, white) >= contrastOn(surface, gray.dark) ? white : gray.dark;
}

/** The brand's blue for text: dark on light surfaces, light on dark ones. */
export const brandTextColor = (dark: boolean) => (dark ? currentTheme.primaryColor : currentTheme.secondaryColor);

/** For less important text. A placeholder takes it too: it must be readable, but not look like a value. */
export const quietTextColor = (dark: boolean) => (dark ? currentTheme.inactive : currentTheme.gradient.navy[0]);

/** For errors, and for warnings that something will be lost. */
export const alarmColor = (dark: boolean) => (dark ? currentTheme.errorColor : currentTheme.passwordStrength.error);
