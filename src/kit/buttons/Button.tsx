import type { Ref } from 'react';
import { Pressable, View, type PressableProps, type Role, type ViewProps } from 'react-native';

import { platform } from '@/config/platform';

import { onKeys } from './keys';
import { radioKeys } from './radioKeys';

export interface ButtonProps extends ViewProps {
  onPress?: () => void;
  onLongPress?: () => void;
  delayLongPress?: number;
  disabled?: boolean;
  /** The opacity while pressed. Without it a press shows nothing. */
  activeOpacity?: number;
  /** A colour laid under the content while pressed. */
  underlayColor?: string;
  android_ripple?: PressableProps['android_ripple'];
  ref?: Ref<View>;
}

const PRESS_INPUTS = [
  'onPress',
  'onLongPress',
  'delayLongPress',
  'disabled',
  'activeOpacity',
  'hitSlop',
  'onLayout',
  'ref',
  'testID',
  'role',
  'aria-label',
  'aria-checked',
  'aria-expanded',
  'accessibilityHint',
] as const;

/** What a control with many inputs of its own hands on to its `Button`. */
export type PressInputs = Pick<ButtonProps, (typeof PRESS_INPUTS)[number]>;

export const pressInputsOf = (props: PressInputs): PressInputs =>
  Object.fromEntries(PRESS_INPUTS.filter(name => props[name] !== undefined).map(name => [name, props[name]]));

/** The key that a role promises and that the toolkit leaves unanswered in a browser. */
const keyOfRole: Partial<Record<Role, string>> = { link: 'Enter', checkbox: ' ', radio: ' ', switch: ' ' };

/** Browsers ignore `hitSlop`, but a press on a child counts wherever the child lies. */
function Slop({ insets }: { insets: NonNullable<ViewProps['hitSlop']> }) {
  const reach = (side: 'top' | 'right' | 'bottom' | 'left') =>
    -(typeof insets === 'number' ? insets : (insets[side] ?? 0));
  return (
    <View
      style={{
        position: 'absolute',
        top: reach('top'),
        right: reach('right'),
        bottom: reach('bottom'),
        left: reach('left'),
      }}
    />
  );
}

/** The bare press wrapper under every control. Without a handler it is a plain box. */
export function Button({
  onPress,
  onLongPress,
  delayLongPress,
  disabled,
  activeOpacity,
  underlayColor,
  android_ripple,
  role,
  style,
  children,
  ...rest
}: ButtonProps) {
  if (!onPress && !onLongPress) {
    return (
      <View {...(role && { role, accessible: true, 'aria-disabled': true })} {...rest} style={style}>
        {children}
      </View>
    );
  }

  const key = role && keyOfRole[role];
  return (
    <Pressable
      {...rest}
      {...(key && !disabled && onKeys({ [key]: onPress, ...(role === 'radio' && radioKeys) }))}
      role={role ?? 'button'}
      disabled={disabled}
      // Handlers get no event: an action with an optional argument would take it for its own.
      onPress={onPress && (() => onPress())}
      onLongPress={onLongPress && (() => onLongPress())}
      delayLongPress={delayLongPress}
      android_ripple={android_ripple}
      style={({ pressed }) => [
        style,
        pressed && activeOpacity !== undefined && { opacity: activeOpacity },
        pressed && underlayColor !== undefined && { backgroundColor: underlayColor },
      ]}
    >
      {platform.isBrowser && !!rest.hitSlop && <Slop insets={rest.hitSlop} />}
      {children}
    </Pressable>
  );
}
