import { useEffect, useState, type PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

/** In milliseconds. The second tap of a double tap falls into it. */
export const FIRST_LOOK = 500;

const PRESSING_KEYS = ['Enter', ' '];

// The toolkit's types don't know the browser's handler.
const deafToKeys: object = {
  onKeyDownCapture(event: KeyboardEvent) {
    if (!PRESSING_KEYS.includes(event.key)) return;
    event.preventDefault();
    event.stopPropagation();
  },
};

interface FirstLookProps {
  isNeeded?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * Around a question, and around what pays at one press. At first it takes none: that was meant for what lay there before,
 * and nobody has read it yet.
 */
export function FirstLook({ isNeeded = true, style, children }: PropsWithChildren<FirstLookProps>) {
  const [isOver, setIsOver] = useState(!isNeeded);
  useEffect(() => {
    const timer = setTimeout(() => setIsOver(true), FIRST_LOOK);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View {...(!isOver && deafToKeys)} style={[style, !isOver && styles.deaf]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ deaf: { pointerEvents: 'none' } });
