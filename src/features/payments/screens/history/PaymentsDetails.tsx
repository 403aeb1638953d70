import { StyleSheet, View } from 'react-native';

import { paymentMeanCharacteristicsByOuidSelector } from '@/features/account/state';
import { useAllOptions } from '@/features/dashboard/components';
import { t } from '@/i18n';
import { ActivityIndicator, FooterPage, FullButton, Heading, SubscriptionSummary } from '@/kit';
import { formatAmount } from '@/services/format/prices';
import { back, type ScreenProps } from '@/services/navigation';
import { useAppSelector, useIsLoading } from '@/services/store';

import { Receipt, ReceiptLine, receiptTime } from '../../components/Receipt';
import { describeDetails, paymentOf } from './details';
import { isRejected, type Payment } from './entries';
import { NoPayments } from './NoPayments';
import { formatPlanOptions } from './planOptions';

/** Keeps the plan card from listing anything that the customer hasn't paid for. */
const NOTHING_INCLUDED = {
  DATA: { unit: 'VOLUME', value: '0' },
  SMS: { unit: 'NUMBER', value: '0' },
  VOICE: { unit: 'DURATION', value: '0' },
};

function Details({ payment }: { payment: Payment }) {
  const { request, paidItems } = payment;
  const mean = useAppSelector(state => paymentMeanCharacteristicsByOuidSelector(state, request.paymentMeanOuid));
  const options = formatPlanOptions(paidItems, useAllOptions());
  const { glyph, amount, type, method, status, planCard, discounts } = describeDetails(payment, mean?.type);

  const rows = [
    { label: t('Dashboard.PaymentDetails.transactionType'), value: type },
    { label: t('Dashboard.PaymentDetails.transactionNumber'), value: request.transactionId },
    { label: t('Dashboard.PaymentDetails.paymentMethod'), value: method },
    { label: t('Dashboard.PaymentDetails.datetime'), value: receiptTime(request.dateTimeCreate) },
    { label: t('Dashboard.PaymentDetails.status'), value: status },
  ];
  return (
    <>
      <Receipt glyph={glyph} amount={amount} hasFailed={isRejected(request)} rows={rows} />
      {planCard && options.length > 0 && (
        <View testID="plan-details" style={styles.plan}>
          <Heading gray size={16}>
            {t('Dashboard.PaymentDetails.planDetails')}
          </Heading>
          <SubscriptionSummary
            selected
            hideLoading
            {...planCard}
            options={options}
            planCharacteristics={NOTHING_INCLUDED}
          />
        </View>
      )}
      {discounts.map((cents, position) => (
        <ReceiptLine key={position} label={t('Dashboard.PaymentDetails.discount')} value={`-${formatAmount(cents)}`} />
      ))}
    </>
  );
}

/** One payment of the history, with what it bought. */
export function PaymentsDetails({ route }: ScreenProps) {
  const payment = paymentOf(route.params?.data);
  const isBusy = useIsLoading('refreshPaymentDetails');
  if (!payment) {
    return (
      <FooterPage footer={<FullButton gradient text={t('back')} onPress={back} />}>
        <NoPayments text={t('Dashboard.PaymentDetails.notFound')} />
      </FooterPage>
    );
  }
  return <FooterPage>{isBusy ? <ActivityIndicator size="large" /> : <Details payment={payment} />}</FooterPage>;
}

const styles = StyleSheet.create({ plan: { gap: 12, marginTop: 24 } });
