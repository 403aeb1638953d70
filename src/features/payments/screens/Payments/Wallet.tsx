import { StyleSheet } from 'react-native';

import { AppConfig } from '@/config';
import { balanceSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { Button, Text } from '@/kit';
import { formatMonetary } from '@/services/format/formatValue';
import { navigate } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

const LONG_PRESS = 1500;

/** The balance. A press opens the wallet's page. */
export function Wallet() {
  const balance = useAppSelector(balanceSelector);
  if (AppConfig.hideWallet) return null;
  return (
    <Button
      activeOpacity={0.6}
      onPress={() => navigate('myWallet')}
      onLongPress={AppConfig.areCheatCodesEnabled ? () => navigate('styleGuide') : undefined}
      delayLongPress={LONG_PRESS}
      style={styles.button}
    >
      <Text medium gray size={13}>
        {t('Dashboard.MyWallet.wallet')}
      </Text>
      <Text bold gray size={28}>
        {formatMonetary(balance, { short: true })}
      </Text>
    </Button>
  );
}

const styles = StyleSheet.create({ button: { borderRadius: 6 } });
