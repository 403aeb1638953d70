import { confirmPlan, deliveryMethodSelector } from '@/features/ordering/state';
import { t } from '@/i18n';
import { CS, Link, SIZE } from '@/kit';
import { trackAnalyticsEvent } from '@/services/analytics';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { isPaymentRunningSelector } from '../state';

/** Places the SIM order without a payment means. Shows only if the chosen delivery is free. */
export function DoItLater() {
  const dispatch = useAppDispatch();
  const isFree = useAppSelector(state => deliveryMethodSelector(state)?.price === 0);
  const isBusy = useAppSelector(isPaymentRunningSelector);
  if (!isFree) return null;

  function skipPayment() {
    dispatch(confirmPlan());
    trackAnalyticsEvent('payment_do_it_later');
  }

  const look = [CS.textLink, { fontSize: SIZE(15, 'text') }];
  return <Link text={t('SignUp.Payment.doItLater')} disabled={isBusy} onPress={skipPayment} style={look} />;
}
