import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { Button, ConfirmationDialog, CS, Text } from '@/kit';

import { WalletRules } from '../../components/WalletRules';
import { Wallet } from './Wallet';

function ModalWalletInfo({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  return (
    <ConfirmationDialog
      hideCancelButton
      opened={visible}
      icon="info1"
      title={t('Dashboard.MyWallet.infoTitle')}
      confirmContent={null}
      confirmText="ok"
      confirm={onClose}
      cancel={onClose}
    >
      <WalletRules />
    </ConfirmationDialog>
  );
}

/** The balance, and a button that explains the rules of the credits. */
export function Credits() {
  const [showsInfo, setShowsInfo] = useState(false);
  return (
    <View testID="credits" style={styles.row}>
      <Wallet />
      <Button activeOpacity={0.6} onPress={() => setShowsInfo(true)} style={styles.info}>
        <Text bold gray uppercase size={12} textAlign="right" style={CS.textLink}>
          {t('Dashboard.MyWallet.infoTitle')}
        </Text>
      </Button>
      <ModalWalletInfo visible={showsInfo} onClose={() => setShowsInfo(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 16 },
  info: { flexShrink: 1, minHeight: 44, marginStart: 'auto', justifyContent: 'center' },
});
