import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { Toast, type ToastContent } from '@/services/toast';

import { Icon } from '../icons/Icon';
import { VelmoraText } from '../text/VelmoraText';

type ToastViewProps = Omit<ToastContent, 'error'> & { error?: boolean };

export function ToastView({ message, error, title }: ToastViewProps) {
  const { errorToast, messageToast } = currentTheme;
  // The title colour in `errorToast` isn't readable on its background.
  const colors = error ? { ...errorToast, title: errorToast.text, iconAndType: errorToast.text } : messageToast;
  const heading = title === null ? t(error ? 'toaster.error' : 'toaster.info') : title;
  return (
    <View role="alert" style={[styles.toast, { backgroundColor: colors.background }]}>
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

const styles = StyleSheet.create({
  toast: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    paddingVertical: 14,
    paddingHorizontal: 20,
    borderRadius: 12,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.2)',
  },
  message: { flex: 1, lineHeight: 20 },
});
