import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { SIZE } from '../sizes';
import { VelmoraText, type VelmoraTextProps } from '../text/VelmoraText';
import { useThemeColors } from '../theme/ThemeColors';
import { TapArea } from './Backdrop';

interface DialogCardProps {
  maxWidth?: number;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export const CARD_RADIUS = 10;

/** The card of a dialog. What doesn't fit a low window scrolls. */
export function DialogCard({ maxWidth = 375, onPress, style, children }: PropsWithChildren<DialogCardProps>) {
  const { colors } = useThemeColors();
  return (
    <TapArea onPress={onPress} style={[styles.card, { maxWidth, backgroundColor: colors.card }, style]}>
      <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
    </TapArea>
  );
}

export function DialogTitle(props: VelmoraTextProps) {
  return <VelmoraText role="heading" aria-level={2} size={18} gray bold textAlign="center" {...props} />;
}

export const dialogStyles = StyleSheet.create({
  emblem: { alignSelf: 'center', marginBottom: 4 },
  text: { textAlign: 'center', lineHeight: SIZE(21, 'text') },
  buttons: { gap: 10, marginTop: 12 },
  loneButton: { alignSelf: 'center', minWidth: 130 },
});

const styles = StyleSheet.create({
  card: { width: '100%', flexShrink: 1, borderRadius: CARD_RADIUS, overflow: 'hidden' },
  content: { gap: 10, paddingHorizontal: SIZE(20), paddingVertical: 24 },
});
