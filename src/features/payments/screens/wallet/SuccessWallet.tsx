/*
 * Ends a wallet top-up with a receipt or a failure notice, chosen from the loading error and the
 * route's params. The receipt combines the platform's answer with the recent payments in the
 * store. Its button and useDeadEnd share one way out, while the notice leads to the dashboard.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { customPaymentMeanSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { FooterPage, SecondaryFullButton, SuccessPage } from '@/kit';
import type { OrderSubmissionResult } from '@/platform';
import { errorTitleSelector } from '@/services/loadingStatus';
import { reset, resetToDashboard, useDeadEnd, type ScreenProps } from '@/services/navigation';
import { isRecord } from '@/services/records';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { Receipt, receiptTime } from '../../components/Receipt';
import { recentPaymentsSelector } from '../../state';
import { creditedText, methodTextOf, referenceOf } from './creditReceipt';

/**
 * Replaces the whole navigation state, so the pages of the finished top-up can't be reached again.
 * As a constant outside the component, it is the same function at each render.
 */
const leave = () =>
  reset({
    routes: [{ name: 'connected', state: { routes: [{ name: 'tabs', state: { routes: [{ name: 'payments' }] } }] } }],
  });

interface CreditReceiptProps {
  answer: OrderSubmissionResult;
  /**
   * Both values come unchecked from the route. An amount that isn't a number reads "-" after the
   * currency, and an unknown method falls back to the default means.
   */
  amount: unknown;
  method: unknown;
}

function CreditReceipt({ answer, amount, method }: CreditReceiptProps) {
  const navigation = useNavigation<ScreenProps['navigation']>();
  const defaultMean = useAppSelector(customPaymentMeanSelector);
  // The selector renders the receipt again when the history changes, so a reference or "-" gives
  // way to the transaction's number once the credit is listed.
  const { number, time } = referenceOf(answer, method, useAppSelector(recentPaymentsSelector));
  const title = t('topUpSuccess.titleSuccess');

  // A layout effect sets the title before the page is painted.
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);
  useDeadEnd(leave);

  const rows = [
    { label: t('topUpSuccess.transNo'), value: number },
    { label: t('topUpSuccess.paymentMethod'), value: methodTextOf(method, defaultMean) },
    { label: t('topUpSuccess.dateTime'), value: receiptTime(time) },
    { label: t('topUpSuccess.status'), value: t('topUpSuccess.success') },
  ];
  return (
    <FooterPage footer={<SecondaryFullButton text={t('ok')} onPress={leave} />}>
      <Receipt glyph="check" amount={creditedText(amount)} rows={rows} />
    </FooterPage>
  );
}

function FailureNotice() {
  const dispatch = useAppDispatch();
  return (
    <SuccessPage
      pageTitle={t('topUpSuccess.titleFailed')}
      error={{
        title: t('Dashboard.MyWallet.creditWallet.failedTitle'),
        text: t('Dashboard.MyWallet.creditWallet.failed'),
      }}
      confirmButtonText={t('backToHome')}
      confirmButtonAction={() => dispatch(resetToDashboard())}
    />
  );
}

/** No link can open this page, so an object in `data` is the platform's answer. Any part of it may be missing. */
const isAnswer = (data: unknown): data is OrderSubmissionResult => isRecord(data);

/** Shows the receipt of a wallet top-up, or a failure. Without the platform's answer there is no receipt. */
export function SuccessWallet({ route: { params = {} } }: ScreenProps) {
  // The error goes first: it shows the failure even if the params hold an answer.
  const error = useAppSelector(state => errorTitleSelector(state, 'redirectAfterCreditWallet'));
  if (error || !isAnswer(params.data)) return <FailureNotice />;
  return <CreditReceipt answer={params.data} amount={params.amount} method={params.paymentMethod} />;
}
