import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { FullButton, SecondaryFullButton, Text } from '@/kit';

/** The buttons stand side by side. Stacked, they and the keyboard would cover all fields on a small screen. */
export function Buttons({ onNext, onRescan }: { onNext: () => void; onRescan: () => void }) {
  return (
    <>
      <Text gray size={12} textAlign="center">
        {t('SignUp.ConfirmPersonalInfo.certifyDetails')}
      </Text>
      <View style={styles.row}>
        <SecondaryFullButton
          text={t('SignUp.ConfirmPersonalInfo.scanAgain')}
          onPress={onRescan}
          marginStyle={styles.button}
        />
        <FullButton gradient text={t('next')} onPress={onNext} marginStyle={styles.button} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  // Each button is as wide as its label needs. A long label takes space from a short one before it is cut off.
  button: { flexGrow: 1, flexShrink: 1, minWidth: '34%' },
});
