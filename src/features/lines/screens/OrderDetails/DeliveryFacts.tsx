import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { showSnackbar } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { Button, Text, touchArea } from '@/kit';
import { copyText } from '@/services/copyText';
import { useAppDispatch } from '@/services/store';

import type { ShownDelivery } from '../../state';
import { addressLinesOf, deliveryTypeOf } from './delivery';

const LINE_HEIGHT = 20;
const COPIED_DURATION = 1500;

function CopyLink({ value, label }: { value: string; label: string }) {
  const dispatch = useAppDispatch();
  async function copy() {
    if (!(await copyText(value))) return;
    dispatch(showSnackbar(t('SignUp.DeliveryMethod.copiedtoClipboard'), 'success', COPIED_DURATION));
  }
  const text = t('SignUp.DeliveryMethod.copy');
  return (
    <Button aria-label={`${text} ${label}`} activeOpacity={0.6} onPress={copy} style={styles.copy}>
      <Text bold uppercase primary size={12} style={styles.text}>
        {text}
      </Text>
    </Button>
  );
}

interface FactProps {
  label: string;
  value: string;
  /** The text that the link copies to the clipboard. */
  copies?: string;
}

function Fact({ label, value, copies, children }: PropsWithChildren<FactProps>) {
  return (
    <View style={styles.fact}>
      <Text gray style={[styles.label, styles.text]}>
        {label}
      </Text>
      <View style={styles.value}>
        <Text bold gray textAlign="right" style={styles.text}>
          {value}
        </Text>
        {children}
      </View>
      {!!copies && <CopyLink value={copies} label={label} />}
    </View>
  );
}

export function DeliveryFacts({ delivery }: { delivery: ShownDelivery }) {
  const { deliveryId, deliveryAddress, characteristics } = delivery;
  const { CNNo: trackingNumber, DELIVERY_PARTNER: partner } = characteristics ?? {};
  return (
    <View>
      <Fact label={t('Dashboard.Orders.orderNumber')} value={`#${deliveryId}`} copies={deliveryId} />
      <Fact label={t('Dashboard.Orders.trackingNumber')} value={trackingNumber || '-'} copies={trackingNumber} />
      <Fact label={t('Dashboard.Orders.deliveryType')} value={deliveryTypeOf(delivery)} />
      {!!partner && <Fact label={t('Dashboard.Orders.deliveryPartner')} value={partner} />}
      <Fact label={t('Dashboard.Orders.address')} value={addressLinesOf(deliveryAddress).join('\n') || '-'}>
        {!!deliveryAddress.deliveryInstructions && (
          <Text gray textAlign="right" mt={4} style={styles.text}>
            {`${t('SignUp.ConfirmPlan.instructions')} ${deliveryAddress.deliveryInstructions}`}
          </Text>
        )}
      </Fact>
    </View>
  );
}

const styles = StyleSheet.create({
  fact: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, paddingVertical: 12 },
  text: { lineHeight: LINE_HEIGHT },
  label: { maxWidth: '42%' },
  value: { flex: 1 },
  copy: { ...touchArea({ width: 32, height: LINE_HEIGHT }), borderRadius: 6 },
});
