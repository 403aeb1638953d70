import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { brandTextColor, quietTextColor, Text, useThemeColors } from '@/kit';

import type { DeliveryStatus } from '../../state';
import { stepsUpTo } from './delivery';

function Step({ step, isCurrent }: { step: DeliveryStatus; isCurrent: boolean }) {
  const { dark, colors } = useThemeColors();
  const color = isCurrent ? brandTextColor(dark) : currentTheme.gray.inactive;
  // React Native's types lack this attribute, which browsers know.
  const current: object | false = isCurrent && { 'aria-current': 'step' };
  return (
    <View role="listitem" {...current} style={styles.step}>
      <View style={styles.rail}>
        <View style={[styles.ring, isCurrent && { borderColor: color }]}>
          <View style={[styles.dot, { backgroundColor: color }]} />
        </View>
        {!isCurrent && <View style={[styles.line, { backgroundColor: color }]} />}
      </View>
      <Text
        bold={isCurrent}
        color={isCurrent ? colors.textGray : quietTextColor(dark)}
        style={[styles.label, !isCurrent && styles.aboveNext]}
      >
        {t(`Dashboard.Orders.${step}`)}
      </Text>
    </View>
  );
}

/** Shows the steps of a delivery so far, from top to bottom. */
export function DeliveryTimeline({ status }: { status: DeliveryStatus }) {
  return (
    <View role="list" aria-label={t('Dashboard.Orders.deliveryStatus')}>
      {stepsUpTo(status).map(step => (
        <Step key={step} step={step} isCurrent={step === status} />
      ))}
    </View>
  );
}

const RING = 22;

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 14 },
  rail: { alignItems: 'center' },
  ring: {
    width: RING,
    height: RING,
    borderRadius: RING / 2,
    borderWidth: 2,
    borderColor: 'transparent',
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 12, height: 12, borderRadius: 6 },
  line: { flex: 1, width: 2, borderRadius: 1 },
  label: { flex: 1, lineHeight: RING },
  aboveNext: { paddingBottom: 18 },
});
