import { platform } from '@/config/platform';

import { Button, type ButtonProps } from './Button';

interface TouchableProps extends Omit<ButtonProps, 'android_ripple'> {
  /** The colour of a borderless ripple. */
  color?: string;
  /** Keeps the ripple inside a rounded box, in the system's colour. */
  borderRadius?: number;
  background?: ButtonProps['android_ripple'];
}

/** A `Button` with the system's press feedback: a ripple on Android, elsewhere the `underlayColor` or a fade. */
export function Touchable({ color, borderRadius, background, underlayColor, style, ...rest }: TouchableProps) {
  const ripple = background ?? (color && !borderRadius ? { color, borderless: true } : { borderless: false });
  const feedback =
    platform.os === 'android' && !platform.isBrowser
      ? { android_ripple: ripple }
      : { underlayColor, activeOpacity: 0.7 };
  return <Button {...feedback} {...rest} style={[!!borderRadius && { borderRadius, overflow: 'hidden' }, style]} />;
}
