import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';

import { Icon, type GlyphName } from '../icons/Icon';
import { VelmoraText } from '../text/VelmoraText';
import { useThemeColors } from '../theme/ThemeColors';
import { TapArea } from './Backdrop';
import { Overlay } from './Overlay';

interface SnackbarModalProps {
  visibility: boolean;
  content?: string | null;
  /** In milliseconds. */
  duration?: number;
  iconName?: GlyphName;
  onClose: () => void;
  onRequestClose?: () => void;
}

const DEFAULT_DURATION = 3000;

/**
 * A notice of success that closes by itself, or sooner at a tap anywhere or the back key.
 * A second one, shown meanwhile, ends when the first would have.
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
  const startTimer = useEffectEvent(() => setTimeout(() => onClose(), duration || DEFAULT_DURATION));

  useEffect(() => {
    if (!visibility) return;
    const timer = startTimer();
    return () => clearTimeout(timer);
  }, [visibility]);

  return (
    <Overlay visible={visibility} label={content ?? undefined} isNotice onRequestClose={onRequestClose}>
      <TapArea onPress={onClose} style={styles.middle}>
        <View
          role="alert"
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
    </Overlay>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 48 },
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
