import { StyleSheet, View, type TextStyle } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { Icon, quietTextColor, Text, useThemeColors } from '@/kit';

/** For an amount that was never paid. */
export const failedAmountStyle = (dark: boolean): TextStyle => ({
  color: quietTextColor(dark),
  textDecorationLine: 'line-through',
});

/** Says in words that a payment failed: a screen reader doesn't see a line through an amount. */
export function FailedMark() {
  const color = useThemeColors().dark ? currentTheme.errorColor : currentTheme.passwordStrength.error;
  return (
    <View style={styles.mark}>
      <Icon name="exclamation-mark" size={14} color={color} />
      <Text medium size={12} color={color}>
        {t('rejectedPayment')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ mark: { flexDirection: 'row', alignItems: 'center', gap: 5 } });
