/*
 * Shows how a payment ended or that it is still pending. Each page builds a record with its texts,
 * from the store or from fixed translations, and hands it to SuccessPage. LastPage serves the
 * results that lead to the dashboard, while PaymentFailed lets the customer go back and choose
 * again.
 */
import { t } from '@/i18n';
import { SuccessPage } from '@/kit';
import { pageErrorSelector, type PageError } from '@/services/loadingStatus';
import { back, resetToDashboard, type ScreenProps } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { creditFailedRecord, duringSelector, isDuringActivationSelector } from '../../state';

/** Returns the reason that the bank gave. */
function reasonOf({ params }: ScreenProps['route']) {
  // Route params may hold other types, so only a non-empty string is shown. Otherwise the page has
  // no detail.
  const errorMsg = params?.errorMsg;
  return errorMsg && typeof errorMsg === 'string' ? `${t('errorTxt')} ${errorMsg}` : undefined;
}

/** A result page that leads only to the dashboard. */
function LastPage({ record, isWaiting, detail }: { record: PageError; isWaiting?: boolean; detail?: string }) {
  const dispatch = useAppDispatch();
  return (
    <SuccessPage
      offersHelp={!isWaiting}
      isWaiting={isWaiting}
      error={record}
      detail={detail}
      pageTitle={record.pageTitle}
      confirmButtonText={t('backToHome')}
      confirmButtonAction={() => dispatch(resetToDashboard())}
    />
  );
}

/** When a pending payment arrives, the app doesn't order the purchase. The money stays in the credits until then. */
function pendingText(during: ReturnType<typeof duringSelector>) {
  // A top-up buys nothing further, so its text mentions no order or purchase.
  if (during === 'creditWallet') return t('SelectPayment.topupPaymentPendingNotify');
  return t(
    during === 'orderSim' ? 'SelectPayment.orderPaymentPendingNotify' : 'SelectPayment.purchasePaymentPendingNotify',
  );
}

export function PaymentPending() {
  // Activation takes precedence: if this flag is set, the text ignores what the purchase was.
  const isDuringActivation = useAppSelector(isDuringActivationSelector);
  const during = useAppSelector(duringSelector);
  const record = {
    isPending: true,
    pageTitle: t('SelectPayment.topupInProgressTitle'),
    title: t(isDuringActivation ? 'SelectPayment.activationPaymentPending' : 'SelectPayment.topupPaymentPending'),
    text: isDuringActivation ? t('SelectPayment.activationPaymentPendingNotify') : pendingText(during),
  };
  // isWaiting is left out, so the page offers help although the payment is pending.
  return <LastPage record={record} />;
}

export function PaymentFailedDuringCreditWallet({ route }: ScreenProps) {
  // A stored error of "addMoney" wins. The general record steps in only if there is none.
  const record = useAppSelector(state => pageErrorSelector(state, 'addMoney')) ?? creditFailedRecord();
  const isWaiting = useIsLoading('addMoney');
  // While "addMoney" is loading, this replaces the failure, so that an error isn't shown before
  // the outcome is known. Only the page title is taken from the failure record.
  const waiting = { isPending: true, pageTitle: record.pageTitle, title: t('orderReceived') };
  return <LastPage isWaiting={isWaiting} detail={reasonOf(route)} record={isWaiting ? waiting : record} />;
}

/** The payment for a purchase has failed. The way back leads to the payment chooser. */
export function PaymentFailed({ route }: ScreenProps) {
  const record = creditFailedRecord();
  return (
    <SuccessPage
      error={record}
      pageTitle={record.pageTitle}
      detail={reasonOf(route)}
      confirmButtonText={t('SelectPayment.return')}
      confirmButtonAction={back}
    />
  );
}
