import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { BulletPoint, useThemeColors } from '@/kit';

const RULES = ['paymentMethod', 'insufficientFund', 'inactive'] as const;

/** When credits pay, and when they expire. */
export function WalletRules() {
  const { colors } = useThemeColors();
  return (
    <View style={styles.rules}>
      {RULES.map(rule => (
        <BulletPoint
          key={rule}
          text={t(`Dashboard.MyWallet.${rule}`)}
          textStyle={[styles.text, { color: colors.textGray }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ rules: { gap: 6 }, text: { lineHeight: 20 } });
