import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { Button, ConfirmationDialog, Icon, Text, useThemeColors } from '@/kit';

import { WalletRules } from '../../components/WalletRules';
import { Wallet } from './Wallet';

function ModalWalletInfo({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  return (
    <ConfirmationDialog
      hideCancelButton
      opened={visible}
      icon="info1"
      iconSize={28}
      iconBackground={currentTheme.gradient.pastelBlue}
      title={t('Dashboard.MyWallet.infoTitle')}
      confirmContent=" "
      contentStyle={styles.none}
      confirmText="ok"
      confirm={onClose}
      cancel={onClose}
    >
      <WalletRules />
    </ConfirmationDialog>
  );
}

/** What the band holds: the balance, and the rules of the credits. */
export function Credits() {
  const { colors } = useThemeColors();
  const [showsInfo, setShowsInfo] = useState(false);
  return (
    <View testID="credits" style={styles.row}>
      <Wallet />
      <Button activeOpacity={0.6} onPress={() => setShowsInfo(true)} style={styles.info}>
        <Icon name="info1" size={16} color={colors.textGray} />
        <Text bold gray uppercase size={11} style={styles.label}>
          {t('Dashboard.MyWallet.infoTitle')}
        </Text>
      </Button>
      <ModalWalletInfo visible={showsInfo} onClose={() => setShowsInfo(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 16 },
  info: { flexShrink: 1, minHeight: 44, marginStart: 'auto', flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { flexShrink: 1 },
  none: { display: 'none' },
});
