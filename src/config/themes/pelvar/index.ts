import type { LabelOverrides } from '../types';
import { catalog, usages } from './catalog';
import { buttons, componentColors, passwordStrength } from './components';
import { images } from './images';
import { gradient, gray, palette } from './palette';

/** `hex` has the form "#rrggbb". */
function withOpacity(hex: string, opacity: number): string {
  const channels = [1, 3, 5].map(start => parseInt(hex.slice(start, start + 2), 16));
  return `rgba(${channels.join(', ')}, ${opacity})`;
}

const translations: LabelOverrides = {};

export const editionTheme = {
  name: 'Zorbik',
  fontFamily: 'Montserrat',
  translations,
  ...palette,
  gray,
  gradient,
  transparentPrimaryColor: withOpacity(palette.primaryColor, 0.6),
  transparentOverPrimaryColor: withOpacity(palette.white, 0.6),
  androidInputSelectionColor: withOpacity(palette.secondaryColor, 0.2),
  passwordStrength,
  ...componentColors,
  buttons,
  catalog,
  usages,
  ...images,
};

/** Every theme has the same entries as the edition's own theme. */
export type Theme = Readonly<typeof editionTheme>;
