import { t } from '@/i18n';
import { SuccessPage } from '@/kit';
import { pageErrorSelector, type PageError } from '@/services/loadingStatus';
import { back, resetToDashboard, type ScreenProps } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { creditFailedRecord, duringSelector, isDuringActivationSelector } from '../../state';

/** What the bank gave as its reason. */
function reasonOf({ params }: ScreenProps['route']) {
  const errorMsg = params?.errorMsg;
  return errorMsg && typeof errorMsg === 'string' ? `${t('errorTxt')} ${errorMsg}` : undefined;
}

/** An ending from which the only way on is home. */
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

/** Nothing is bought when a late payment comes: its money waits in the credits. */
function pendingText(during: ReturnType<typeof duringSelector>) {
  if (during === 'creditWallet') return t('SelectPayment.topupPaymentPendingNotify');
  return t(
    during === 'orderSim' ? 'SelectPayment.orderPaymentPendingNotify' : 'SelectPayment.purchasePaymentPendingNotify',
  );
}

export function PaymentPending() {
  const isDuringActivation = useAppSelector(isDuringActivationSelector);
  const during = useAppSelector(duringSelector);
  const record = {
    isPending: true,
    pageTitle: t('SelectPayment.topupInProgressTitle'),
    title: t(isDuringActivation ? 'SelectPayment.activationPaymentPending' : 'SelectPayment.topupPaymentPending'),
    text: isDuringActivation ? t('SelectPayment.activationPaymentPendingNotify') : pendingText(during),
  };
  return <LastPage record={record} />;
}

export function PaymentFailedDuringCreditWallet({ route }: ScreenProps) {
  const record = useAppSelector(state => pageErrorSelector(state, 'addMoney')) ?? creditFailedRecord();
  const isWaiting = useIsLoading('addMoney');
  const waiting = { isPending: true, pageTitle: record.pageTitle, title: t('orderReceived') };
  return <LastPage isWaiting={isWaiting} detail={reasonOf(route)} record={isWaiting ? waiting : record} />;
}

/** The gateway refused the payment for a purchase, whose chooser lies below. */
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
