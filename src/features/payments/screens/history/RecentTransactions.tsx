import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { brandTextColor, CS, Heading, Link, ListState, Separator, useThemeColors } from '@/kit';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { fetchPayments, historyStatusSelector, recentPaymentsSelector } from '../../state';
import { keyOf, PaymentListViewRow, ROW_HEIGHT } from './PaymentListViewRow';

/** The two newest payments, and a link to all of them. */
export function RecentTransactions() {
  const dispatch = useAppDispatch();
  const { dark } = useThemeColors();
  const payments = useAppSelector(recentPaymentsSelector);
  const status = useAppSelector(historyStatusSelector);

  return (
    <View>
      <View style={styles.head}>
        <Heading gray size={16} style={CS.flex}>
          {t('transactionHistory')}
        </Heading>
        {payments.length > 0 && (
          <Link
            testID="show-all-payments"
            text={t('showAll')}
            onPress={() => navigate('paymentsList')}
            style={[styles.link, CS.textBold, { color: brandTextColor(dark) }]}
          />
        )}
      </View>
      <View testID="latest-payments" style={styles.rows}>
        {payments.map((payment, index) => (
          <Fragment key={keyOf(payment)}>
            {index > 0 && <Separator noMargin />}
            <PaymentListViewRow item={payment} />
          </Fragment>
        ))}
        {payments.length === 0 && (
          <ListState
            compact
            status={status}
            placeholders={{ count: 2, height: ROW_HEIGHT - 6 }}
            emptyGlyph="payment"
            emptyText={t('Dashboard.Payments.noPaymentHistory')}
            onRetry={() => dispatch(fetchPayments())}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  // The app tour highlights this box, so it needs space at its sides.
  rows: { marginHorizontal: -10, paddingHorizontal: 10 },
  link: { fontSize: 14 },
});
