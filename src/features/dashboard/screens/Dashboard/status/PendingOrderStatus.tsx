import { StyleSheet } from 'react-native';

import { AppConfig } from '@/config';
import { t } from '@/i18n';
import { FullButton, WarningFrame } from '@/kit';
import { navigate } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { CARD } from '../../../components/card/Card';
import { shouldShowPendingOrderPanelSelector } from '../../../state';

/** Reminds a customer who has a line that another one still waits for its activation. */
export function PendingOrderStatus() {
  const hasPendingOrders = useAppSelector(shouldShowPendingOrderPanelSelector);
  if (AppConfig.hidePendingOrderPanelOnDashboard || !hasPendingOrders) return null;

  return (
    <WarningFrame
      text={t('Dashboard.Orders.pendingOrder')}
      style={styles.frame}
      Button={
        <FullButton
          medium
          whiteButtonColors
          text={t('Dashboard.Orders.title')}
          onPress={() => navigate('orders')}
          style={styles.button}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  frame: { margin: 0, borderRadius: CARD.radius },
  button: { paddingHorizontal: 20 },
});
