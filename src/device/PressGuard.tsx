import { useEffect, useState, type PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

/** In milliseconds. Long enough to ignore the second tap of a double tap. */
export const PRESS_DELAY = 500;

const PRESSING_KEYS = ['Enter', ' '];

// React Native's types don't know the browser's handler.
const ignoreKeys: object = {
  onKeyDownCapture(event: KeyboardEvent) {
    if (!PRESSING_KEYS.includes(event.key)) return;
    event.preventDefault();
    event.stopPropagation();
  },
};

interface PressGuardProps {
  isNeeded?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * Ignores presses on its children until they have been in sight for `PRESS_DELAY`. It goes around a question, a toast,
 * and a button that pays at once: an earlier press was meant for what the customer saw there before.
 */
export function PressGuard({ isNeeded = true, style, children }: PropsWithChildren<PressGuardProps>) {
  const [takesPresses, setTakesPresses] = useState(!isNeeded);
  useEffect(() => {
    const timer = setTimeout(() => setTakesPresses(true), PRESS_DELAY);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View {...(!takesPresses && ignoreKeys)} style={[style, !takesPresses && styles.ignorePresses]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ ignorePresses: { pointerEvents: 'none' } });
