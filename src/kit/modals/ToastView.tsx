import { StyleSheet, View, type ViewProps } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { Toast, type ToastContent } from '@/services/toast';

import { Icon } from '../icons/Icon';
import { VelmoraText } from '../text/VelmoraText';

interface ToastViewProps extends Pick<ViewProps, 'onLayout'>, Pick<ToastContent, 'message' | 'title'> {
  error?: boolean;
  /** The height of the status bar, behind which the toast begins. */
  topInset?: number;
}

export function ToastView({ message, error, title, topInset = 0, onLayout }: ToastViewProps) {
  const { errorToast, messageToast } = currentTheme;
  // The title colour in `errorToast` isn't readable on its background.
  const colors = error ? { ...errorToast, title: errorToast.text, iconAndType: errorToast.text } : messageToast;
  const heading = title === null ? t(error ? 'toaster.error' : 'toaster.info') : title;
  return (
    <View
      role="alert"
      onLayout={onLayout}
      style={[styles.toast, { paddingTop: PADDING + topInset, backgroundColor: colors.background }]}
    >
      <VelmoraText color={colors.text} style={styles.message}>
        <VelmoraText bold color={colors.title}>
          {heading}{' '}
        </VelmoraText>
        {message}
      </VelmoraText>
      <Icon name="cross" size={18} color={colors.iconAndType} label={t('cancel')} onPress={Toast.hide} />
    </View>
  );
}

const PADDING = 14;

const styles = StyleSheet.create({
  toast: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    paddingBottom: PADDING,
    paddingHorizontal: 24,
  },
  message: { flex: 1, lineHeight: 20 },
});
