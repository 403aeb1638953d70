import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';

import { quietTextColor } from '../theme/readable';
import { FIELD_BORDER } from './textBox';

export interface HoshiLook {
  /** If it is left out, the field follows the app's mode. */
  dark?: boolean;
  /** A raised box without a border. */
  white?: boolean;
  /** For coloured backgrounds. */
  inversedColors?: boolean;
  isKeyboardOpen?: boolean;
}

export function hoshiColors({ dark, white, inversedColors, isKeyboardOpen }: HoshiLook) {
  const theme = currentTheme;
  const { gray } = theme;
  const selection = platform.os === 'ios' ? theme.iosInputSelectionColor : theme.androidInputSelectionColor;
  const lightColors = {
    background: white ? theme.overPrimaryColor : theme.transparent,
    border: FIELD_BORDER,
    text: gray.dark,
    placeholder: quietTextColor(false),
    selection,
    label: theme.secondaryColor,
    focus: theme.secondaryColor,
    errorBorder: theme.passwordStrength.error,
    errorText: isKeyboardOpen ? gray.dark : theme.passwordStrength.error,
  };
  const darkColors = {
    background: white ? gray.dark : gray.darkGray,
    text: theme.white,
    placeholder: quietTextColor(true),
    label: theme.thirdColor,
    focus: theme.white,
    errorBorder: theme.errorColor,
    errorText: theme.white,
  };
  const inversed = {
    border: theme.transparentPrimaryColor,
    text: theme.overPrimaryColor,
    placeholder: theme.transparentOverPrimaryColor,
    selection: theme.overPrimaryColor,
    label: theme.overPrimaryColor,
    focus: theme.overPrimaryColor,
    errorBorder: theme.errorColor,
    errorText: theme.overPrimaryColor,
  };
  return { ...lightColors, ...(dark && darkColors), ...(inversedColors && inversed) };
}
