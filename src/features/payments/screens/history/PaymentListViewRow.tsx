import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { paymentMeanByOuidSelector } from '@/features/account/state';
import { numberedSubscriptionsSelector } from '@/features/dashboard/state';
import { useTextsRevision } from '@/i18n/revision';
import { brandTextColor, Button, DateTimeLabel, IconRound, quietTextColor, SIZE, Text, useThemeColors } from '@/kit';
import type { PaymentTransaction } from '@/platform';
import { navigate } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { failedAmountStyle, FailedMark } from '../../components/FailedMark';
import { describeRow } from './rowTexts';

export const ROW_HEIGHT = 68;

export const keyOf = ({ paymentRequests }: PaymentTransaction) => paymentRequests[0]?.ouid ?? '';

/** A payment in the history. A press opens its page. */
export const PaymentListViewRow = memo(function PaymentListViewRow({ item }: { item: PaymentTransaction }) {
  useTextsRevision();
  const { dark, colors } = useThemeColors();
  const [request] = item.paymentRequests;
  const mean = useAppSelector(state => paymentMeanByOuidSelector(state, request?.paymentMeanOuid));
  const lines = useAppSelector(numberedSubscriptionsSelector);
  if (!request) return null;

  const row = describeRow({ request, paidItems: item.paidItems }, { mean, lines });
  const quiet = { color: quietTextColor(dark) };
  const emblem = row.isIncoming
    ? { bgColor: currentTheme.successColor }
    : {
        bgColor: dark ? colors.card : currentTheme.walletColor,
        color: row.hasFailed ? quiet.color : brandTextColor(dark),
      };
  return (
    <Button
      testID="payment"
      activeOpacity={0.6}
      onPress={() => navigate('paymentsDetails', { data: item })}
      style={styles.row}
    >
      <IconRound name={row.hasFailed ? 'wrong' : row.glyph} size={18} bgSize={36} {...emblem} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text bold gray numberOfLines={2} style={styles.start}>
            {row.title}
          </Text>
          <Text bold gray style={row.hasFailed && failedAmountStyle(dark)}>
            {row.amount}
          </Text>
        </View>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[styles.start, styles.small, quiet]}>
            {row.subtitle}
          </Text>
          <DateTimeLabel timestamp={request.dateTimeCreate ?? request.dateRequest} style={[styles.small, quiet]} />
        </View>
        {row.needsFailedMark && <FailedMark />}
      </View>
    </Button>
  );
});

const styles = StyleSheet.create({
  row: { minHeight: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 12 },
  texts: { flex: 1, gap: 5 },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  start: { flex: 1 },
  small: { fontSize: SIZE(11.5, 'text') },
});
