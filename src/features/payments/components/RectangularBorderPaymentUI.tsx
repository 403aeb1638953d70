import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { Icon, Text, useThemeColors } from '@/kit';

/** A frame with the promise of a safe payment on its upper edge. */
export function RectangularBorderPaymentUI({ children }: PropsWithChildren) {
  const { colors } = useThemeColors();
  return (
    <View style={[styles.frame, { borderColor: colors.textPrimary }]}>
      <View style={[styles.caption, { backgroundColor: colors.background }]}>
        <Icon name="guarantee" size={CAPTION} color={colors.textPrimary} />
        <Text bold primary uppercase size={11} textAlign="center" style={styles.words}>
          {t('SignUp.RegisterPaymentDetails.guarantee')}
        </Text>
      </View>
      {children}
    </View>
  );
}

const CAPTION = 18;

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    gap: 4,
    marginTop: CAPTION / 2,
    paddingHorizontal: 10,
    paddingBottom: 14,
    borderWidth: 1,
    borderRadius: 10,
  },
  caption: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '100%',
    marginTop: -CAPTION / 2,
    marginBottom: 4,
    paddingHorizontal: 8,
  },
  words: { flexShrink: 1 },
});
