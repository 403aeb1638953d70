import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';

import { Icon, type GlyphName } from '../icons/Icon';
import { useAnnouncement } from '../text/LiveRegion';
import { VelmoraText } from '../text/VelmoraText';
import { useThemeColors } from '../theme/ThemeColors';
import { TapArea } from './Backdrop';
import { OverPage } from './OverPage';
import { useIsInSight } from './useIsInSight';

interface SnackbarModalProps {
  visibility: boolean;
  content?: string | null;
  /** In milliseconds. */
  duration?: number;
  iconName?: GlyphName;
  onClose: () => void;
  /** For the gesture that closes things under an iPhone's screen reader. Android's back key belongs to the page. */
  onRequestClose?: () => void;
}

const DEFAULT_DURATION = 3000;

/**
 * A notice of success over the page, which stays in use. It closes by itself, or sooner at a tap on its card. A second
 * one, shown meanwhile, ends when the first would have.
 */
export function SnackbarModal({
  visibility,
  content,
  duration,
  iconName,
  onClose,
  onRequestClose = onClose,
}: SnackbarModalProps) {
  const { dark, colors } = useThemeColors();
  const isRead = useIsInSight() && visibility;
  const startTimer = useEffectEvent(() => setTimeout(() => onClose(), duration || DEFAULT_DURATION));

  useEffect(() => {
    if (!isRead) return;
    const timer = startTimer();
    return () => clearTimeout(timer);
  }, [isRead]);
  useAnnouncement((isRead && content) || '');

  return (
    <OverPage visible={visibility} style={styles.place}>
      <TapArea onPress={onClose}>
        <View
          role="alert"
          onAccessibilityEscape={onRequestClose}
          style={[
            styles.card,
            { backgroundColor: dark ? colors.card : currentTheme.gray.dark },
            dark && styles.outlined,
          ]}
        >
          <Icon name={iconName ?? 'check-rounded'} size={33} color={currentTheme.white} />
          <VelmoraText bold textAlign="center" mt={10} color={currentTheme.white} style={styles.text}>
            {content}
          </VelmoraText>
        </View>
      </TapArea>
    </OverPage>
  );
}

const styles = StyleSheet.create({
  // Between the header and a dialog's buttons, and above the keyboard.
  place: { top: '20%', start: 24, end: 24, alignItems: 'center' },
  // In dark mode it has the colour of the cards that it lies on.
  outlined: { borderWidth: 1, borderColor: currentTheme.inactive },
  card: {
    minWidth: 180,
    maxWidth: '100%',
    alignItems: 'center',
    padding: 24,
    borderRadius: 10,
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.25)',
  },
  text: { lineHeight: 20 },
});
