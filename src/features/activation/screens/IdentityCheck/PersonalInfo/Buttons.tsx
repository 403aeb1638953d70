import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { FullButton, SecondaryFullButton, Text } from '@/kit';

/** Side by side, so that a field stays in sight between them and the top of a small screen while the keyboard is up. */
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
  // Sized by its label, so that a long one takes room from a short one before it is cut.
  button: { flexGrow: 1, flexShrink: 1, minWidth: '34%' },
});
