/*
 * Draws one entry of the timeline: title, subtitle and any payment mean on the left, signed amount
 * and time on the right. The entry gives only identifiers for its payment and its payment mean, so
 * the row looks both up in the store. What it finds decides the wording of the title and subtitle,
 * and whether the amount is in points or in money. A part that can't be determined is left out,
 * and the rest of the row still shows.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppConfig } from '@/config';
import { paymentMeanCharacteristicsByOuidSelector, paymentMeanTypeByOuidSelector } from '@/features/account/state';
import { isPaidInPoints, paymentByTransactionIdSelector } from '@/features/payments/state';
import { dayjs, t } from '@/i18n';
import { useTextsRevision } from '@/i18n/revision';
import { quietTextColor, Text, useThemeColors } from '@/kit';
import type { PaymentTransaction, TimelineParameters } from '@/platform';
import { formatPrice } from '@/services/format/prices';
import { hasErrorSelector } from '@/services/loadingStatus';
import { isRecord, textOrNone } from '@/services/records';
import { useAppSelector } from '@/services/store';

import { amountOf, displayTypeOf, getSubtitle, getTitle, type TimelineEntry } from '../../state';
import { PaymentMeanChangeDetails } from './PaymentMeanChangeDetails';

const PAYMENT_MEAN_TYPES = ['PAYMENT_MEAN_REGISTRATION', 'PAYMENT_MEAN_PATCHED'];

/**
 * Takes the first value that is a non-empty text, in the order of the array. The nested record is
 * checked level by level, because reading a field of a missing or malformed `sandBox` would throw
 * and take the row down.
 */
function phoneLineOf({ primaryResourceValue, sandBox, networkEntityId }: TimelineParameters) {
  const ordered = isRecord(sandBox) && isRecord(sandBox.characteristics) ? sandBox.characteristics : {};
  return [primaryResourceValue, ordered.primaryResourceValue, networkEntityId].map(textOrNone).find(Boolean);
}

/** Returns undefined if neither the payment nor its means tells the unit, as 1000 points must not look like RM10. */
function unitOf(payment: PaymentTransaction | undefined, meanType: string | undefined, lacksPayments: boolean) {
  // The payment decides before the means does, and only its first request is looked at.
  if (payment) return isPaidInPoints(payment.paymentRequests[0]) ? 'points' : 'cents';
  if (meanType) return meanType === 'LOYALTY' ? 'points' : 'cents';
  // With the payments read and nothing found, the amount counts as money. After a failed read the
  // unit stays unknown, and signedAmountOf then returns no amount.
  return lacksPayments ? undefined : 'cents';
}

/**
 * A termination gets a bare dash, whatever amount it carries. Otherwise a missing, unreadable,
 * zero or negative amount gives undefined, and so does an unknown unit. A WALLET_CREDIT_OK of 1000
 * points becomes "+ " and the points text; another type with 1000 cents becomes "- ", the currency
 * and the price.
 */
function signedAmountOf({ type, parameters }: TimelineEntry, unit?: 'points' | 'cents') {
  if (type === 'TERMINATION_OK') return '-';
  const value = amountOf(parameters.amountToPay) ?? 0;
  if (value <= 0 || !unit) return undefined;
  const amount = unit === 'points' ? t('Dashboard.points', { value }) : `${AppConfig.currency}${formatPrice(value)}`;
  return `${type === 'WALLET_CREDIT_OK' ? '+' : '-'} ${amount}`;
}

/** Shows what happened, how much was paid and when. Any field of the entry may have the wrong type, so check each. */
export const TimelineListViewRow = memo(function TimelineListViewRow({ entry }: { entry: TimelineEntry }) {
  // memo skips a render while `entry` is the same object, so a change outside the entry reaches
  // the row only through hooks such as this one and the selectors below.
  useTextsRevision();
  const quiet = quietTextColor(useThemeColors().dark);
  const { parameters } = entry;
  const payment = useAppSelector(state => paymentByTransactionIdSelector(state, parameters.transactionId));
  const paymentMeanCharacteristics = useAppSelector(state =>
    paymentMeanCharacteristicsByOuidSelector(state, parameters.paymentMeanOuid),
  );
  const meanType = useAppSelector(state => paymentMeanTypeByOuidSelector(state, parameters.paymentMeanOuid));
  // If the payments couldn't be read, a missing payment doesn't mean that nothing was paid.
  const lacksPayments = useAppSelector(state => hasErrorSelector(state, 'refreshPaymentsHistory'));
  // Undefined means that it isn't known what was paid, and an empty list that nothing was.
  // getTitle receives this difference, so don't merge the two.
  const paidItems = payment?.paidItems ?? (lacksPayments ? undefined : []);

  // Title, subtitle and the check for payment mean details use this display type, while
  // signedAmountOf compares the entry's own type.
  const type = displayTypeOf(entry.type);
  const title = getTitle({ title: textOrNone(entry.title), type, parameters, paidItems });
  const subtitle = getSubtitle({
    subtitle: textOrNone(entry.body),
    type,
    parameters,
    phoneLine: phoneLineOf(parameters),
    paymentMeanCharacteristics,
  });
  const amount = signedAmountOf(entry, unitOf(payment, meanType, lacksPayments));
  // Compared with undefined further down, so a time of 0 would still be drawn.
  const time = amountOf(entry.notificationDate);

  return (
    <View accessible role="article" style={styles.row}>
      <View style={styles.what}>
        <Text bold gray style={styles.firstLine}>
          {title}
        </Text>
        {!!subtitle && (
          <Text size={12} color={quiet} style={styles.secondLine}>
            {subtitle}
          </Text>
        )}
        {PAYMENT_MEAN_TYPES.includes(type) && parameters.paymentMean ? (
          <PaymentMeanChangeDetails paymentMean={parameters.paymentMean} />
        ) : null}
      </View>
      <View style={styles.figures}>
        {!!amount && (
          <Text bold gray style={styles.firstLine}>
            {amount}
          </Text>
        )}
        {time !== undefined && (
          <Text size={12} color={quiet} style={amount ? styles.secondLine : styles.firstLine}>
            {dayjs(time).format('DD/MM/YY HH:mm')}
          </Text>
        )}
      </View>
    </View>
  );
});

/**
 * Both columns share the two line heights, so the amount lines up with the title and the time with
 * the subtitle. Without an amount the time moves up and takes the height of the first line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, paddingVertical: 16 },
  what: { flex: 1, gap: 4 },
  figures: { alignItems: 'flex-end', gap: 4 },
  firstLine: { lineHeight: 20 },
  secondLine: { lineHeight: 17 },
});
