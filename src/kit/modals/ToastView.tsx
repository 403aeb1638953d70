import { Pressable, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { Toast, type ToastContent } from '@/services/toast';

import { Icon } from '../icons/Icon';
import { VelmoraText } from '../text/VelmoraText';

export function ToastView({ message, error, title }: ToastContent) {
  const colors = error ? currentTheme.errorToast : currentTheme.messageToast;
  const heading = title === null ? t(error ? 'toaster.error' : 'toaster.info') : title;
  return (
    <View role="alert" style={[styles.toast, { backgroundColor: colors.background }]}>
      <VelmoraText color={colors.text} style={styles.message}>
        <VelmoraText bold color={colors.text}>
          {heading}{' '}
        </VelmoraText>
        {message}
      </VelmoraText>
      <Pressable role="button" aria-label={t('cancel')} onPress={Toast.hide} style={styles.close}>
        <Icon name="cross" size={18} color={error ? colors.text : colors.iconAndType} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  toast: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 24,
    paddingEnd: 11,
    borderRadius: 12,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.2)',
  },
  message: { flex: 1, paddingVertical: 14, lineHeight: 20 },
  close: { width: 44, height: 44, marginStart: 7, alignItems: 'center', justifyContent: 'center' },
});
