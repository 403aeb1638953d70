import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { currentTheme } from '@/config/themes';

import { IconRound, type IconRoundProps } from '../icons/IconRound';
import { SIZE } from '../sizes';
import { Heading } from '../text/Heading';
import type { VelmoraTextProps } from '../text/VelmoraText';
import { useThemeColors } from '../theme/ThemeColors';
import { TapArea } from './Backdrop';

interface DialogCardProps {
  maxWidth?: number;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export const CARD_RADIUS = 10;

/** The card of a dialog. Its content scrolls if the window is too low for it. */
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

/** The round glyph above a dialog's title. */
export function DialogEmblem(props: IconRoundProps) {
  return (
    <IconRound size={30} gradient bgColor={currentTheme.gradient.pastelBlue} style={dialogStyles.emblem} {...props} />
  );
}

export function DialogTitle(props: VelmoraTextProps) {
  return <Heading size={18} textAlign="center" {...props} />;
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
