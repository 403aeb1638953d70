import { StyleSheet } from 'react-native';

import { has, t } from '@/i18n';
import { dayjs } from '@/i18n/dates';
import { Icon, ListItemOption, Text, useThemeColors } from '@/kit';
import { navigate } from '@/services/navigation';

import type { ShownDelivery } from '../../state';

export function PendingDeliveryPanel({ delivery }: { delivery: ShownDelivery }) {
  const { colors } = useThemeColors();
  const { deliveryId, orderDate, status } = delivery;
  const statusKey = `Dashboard.Orders.status.${status}`;
  return (
    <ListItemOption
      icon="confirm-cart"
      iconSize={20}
      title={`${t('Dashboard.Orders.orderTitle')}${deliveryId}`}
      description={
        orderDate ? `${t('Dashboard.Orders.orderedOn')} ${dayjs(orderDate).format('DD/MM/YYYY hh:mm A')}` : undefined
      }
      additional={
        <Text bold uppercase primary size={12} mt={6}>
          {t(has(statusKey) ? statusKey : 'Dashboard.Orders.status.orderConfirmed')}
        </Text>
      }
      additionalRight={<Icon name="arrow-right" size={18} color={colors.textPrimary} />}
      onPress={() => navigate('orderDetails', { data: delivery })}
      style={styles.row}
    />
  );
}

const styles = StyleSheet.create({ row: { marginBottom: 12 } });
