import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { platform } from '@/config/platform';

import { CommonStyles } from '../theme/CommonStyles';
import { useThemeColors } from '../theme/ThemeColors';

interface TapAreaProps {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Takes taps without being a control: it gets no focus, and a screen reader passes it by. */
export function TapArea({ onPress, ...rest }: PropsWithChildren<TapAreaProps>) {
  if (!onPress) return <View {...rest} />;
  const press = () => onPress();
  // The toolkit's types don't know the browser's handler.
  const click: object = { onClick: press };
  return platform.isBrowser ? (
    <View {...rest} {...click} />
  ) : (
    <Pressable accessible={false} onPress={press} {...rest} />
  );
}

/** The dimmed area, with its children in the middle. It lies beside them, so their taps never reach it. */
export function Backdrop({ onPress, style, children }: PropsWithChildren<TapAreaProps>) {
  const { colors } = useThemeColors();
  return (
    <View style={[CommonStyles.backdrop, styles.backdrop, { backgroundColor: colors.backdrop }, style]}>
      <TapArea testID="backdrop" onPress={onPress} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ backdrop: { paddingVertical: 48 } });
