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
  /** The opacity while pressed. Unless it is set, a press doesn't fade the control. */
  activeOpacity?: number;
  /** The background colour while pressed. */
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

/** The props that a control with many props of its own passes on to its `Button`. */
export type PressInputs = Pick<ButtonProps, (typeof PRESS_INPUTS)[number]>;

export const pressInputsOf = (props: PressInputs): PressInputs =>
  Object.fromEntries(PRESS_INPUTS.filter(name => props[name] !== undefined).map(name => [name, props[name]]));

/** The key that presses a control of this role. In a browser, React Native doesn't handle it. */
const keyOfRole: Partial<Record<Role, string>> = { link: 'Enter', checkbox: ' ', radio: ' ', switch: ' ' };

/** Enlarges the touch area in a browser, which ignores `hitSlop`: a press on a child counts even outside its parent. */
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

/** The unstyled pressable that every control is built on. Without a handler it is a plain view. */
export function Button({
  onPress,
  onLongPress,
  delayLongPress,
  // Never undefined: Android would then leave a control disabled for screen readers that was disabled before.
  disabled = false,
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
      // The event isn't passed on: a handler with an optional argument would take the event for that argument.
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
