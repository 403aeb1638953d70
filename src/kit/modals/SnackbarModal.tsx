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
  /** Called by the closing gesture of the iOS screen reader. Android's back key goes to the page instead. */
  onRequestClose?: () => void;
}

const DEFAULT_DURATION = 3000;

/**
 * A notice of success over the page, which the customer can go on using. It closes after its time, or at a tap on its
 * card. If a second notice replaces the first one, it closes when the first one would have.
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
  // This place is below the header, above a dialog's buttons, and above the keyboard.
  place: { top: '20%', start: 24, end: 24, alignItems: 'center' },
  // In dark mode it has the same colour as the cards below it, so it needs a border.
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
