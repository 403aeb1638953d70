import type { TextStyle } from 'react-native';

import { t } from '@/i18n';
import { alarmColor, quietTextColor, Text, useThemeColors } from '@/kit';

/** For an amount that was never paid. */
export const failedAmountStyle = (dark: boolean): TextStyle => ({
  color: quietTextColor(dark),
  textDecorationLine: 'line-through',
});

/** Says in words that a payment failed: a screen reader doesn't see a line through an amount. */
export function FailedMark() {
  const { dark } = useThemeColors();
  return (
    <Text medium size={12} color={alarmColor(dark)}>
      {t('rejectedPayment')}
    </Text>
  );
}
