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

/** Takes taps, but isn't a control: it gets no focus, and screen readers skip it. */
export function TapArea({ onPress, ...rest }: PropsWithChildren<TapAreaProps>) {
  if (!onPress) return <View {...rest} />;
  const press = () => onPress();
  // React Native's types don't know `onClick`.
  const click: object = { onClick: press };
  return platform.isBrowser ? (
    <View {...rest} {...click} />
  ) : (
    <Pressable accessible={false} tabIndex={-1} onPress={press} {...rest} />
  );
}

/** Dims the screen, with its children in the middle. `onPress` runs only for taps beside the children. */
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
