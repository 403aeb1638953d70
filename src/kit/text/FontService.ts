/*
 * Turns a font family, a weight and a slant into the style that makes the running system pick the
 * right font. iOS gets the weight as such, while elsewhere it becomes a suffix of the family name.
 */
import type { TextStyle } from 'react-native';

import { platform } from '@/config/platform';

type FontWeight = TextStyle['fontWeight'];
type FontStyle = Pick<TextStyle, 'fontFamily' | 'fontWeight' | 'fontStyle'>;

/**
 * `includes` compares strictly, so only these strings count: the number 700 is in neither list and
 * gets no suffix.
 */
const LIGHT_WEIGHTS: readonly FontWeight[] = ['100', '200', '300'];
const BOLD_WEIGHTS: readonly FontWeight[] = ['500', '600', '700', '800', '900', 'bold'];

function iosWeight(weight: FontWeight) {
  if (weight === 'semibold') return '600';
  return weight === 'light' ? '300' : weight;
}

export class FontService {
  static getFontWeight(weight?: FontWeight) {
    if (LIGHT_WEIGHTS.includes(weight)) return 'light';
    return BOLD_WEIGHTS.includes(weight) ? 'bold' : '';
  }

  /**
   * Italic wins over the weight, so bold italic text gets the suffix "italic" alone.
   */
  static getFontModifier(weight?: FontWeight, italic = false) {
    return italic ? 'italic' : FontService.getFontWeight(weight);
  }

  /** On iOS, weight and style choose a font within its family. On other systems every font is a family of its own. */
  static getStyle(fontFamily: string, weight?: FontWeight, italic = false): FontStyle {
    if (platform.os === 'ios') {
      return { fontFamily, fontWeight: iosWeight(weight), fontStyle: italic ? 'italic' : 'normal' };
    }
    // Dropping the empty suffix keeps a regular text at "Montserrat" instead of "Montserrat_".
    const face = [fontFamily, FontService.getFontModifier(weight, italic)].filter(Boolean).join('_');
    return { fontFamily: face, fontWeight: undefined };
  }
}
