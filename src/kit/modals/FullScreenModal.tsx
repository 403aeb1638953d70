import { memo, use, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { t } from '@/i18n';

import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import { brandTextColor } from '../theme/readable';
import { useThemeColors } from '../theme/ThemeColors';
import { Overlay } from './Overlay';

interface FullScreenModalProps {
  visible?: boolean;
  /** The modal's name for screen readers: pass its title. */
  label?: string;
  onRequestClose?: () => void;
}

/** A page that slides over the screen, with a cross in its corner. */
export const FullScreenModal = memo(function FullScreenModal(props: PropsWithChildren<FullScreenModalProps>) {
  const { visible, label, onRequestClose, children } = props;
  const { dark, colors } = useThemeColors();
  const { top = 0, bottom = 0 } = use(SafeAreaInsetsContext) ?? {};
  return (
    <Overlay slides visible={visible} label={label} onRequestClose={onRequestClose}>
      <View style={[styles.page, { backgroundColor: colors.background, paddingTop: 24 + top, paddingBottom: bottom }]}>
        <View style={styles.content}>
          <Button aria-label={t('cancel')} activeOpacity={0.7} onPress={onRequestClose} style={styles.close}>
            <Icon name="cross" size={18} color={brandTextColor(dark)} />
          </Button>
          {children}
        </View>
      </View>
    </Overlay>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flex: 1 },
  close: {
    position: 'absolute',
    top: 10,
    start: 4,
    zIndex: 1,
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
