import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';

import { currentSubscriptionNextRenewalDateSelector } from '@/features/dashboard/state';
import { setPromotion } from '@/features/loyalty/state';
import { isPaymentRunningSelector } from '@/features/payments/state';
import { trackAnalyticsEvent } from '@/services/analytics';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import {
  changePlan,
  isNewOfferValidSelector,
  newOfferOptionsSelector,
  optionOfType,
  payForNewPlan,
  updateChangePlanDate,
} from '../../state';
import { amountToPaySelector, firstMonthTotalSelector } from './quote';

export type Moment = 'now' | 'later';

/** Milliseconds between the press and the order. The button is busy meanwhile, so a double press orders only once. */
const ORDER_DELAY = 500;

function useCheckoutEvents() {
  const content = {
    af_content_id: optionOfType(useAppSelector(newOfferOptionsSelector), 'DATA')?.name ?? 'data_plan',
    af_content_type: 'data_plan',
    af_price: useAppSelector(firstMonthTotalSelector) / 100,
  };
  const trackView = useEffectEvent(() => trackAnalyticsEvent('af_content_view', content));
  useEffect(() => trackView(), []);
  return () => trackAnalyticsEvent('af_initiated_checkout', { ...content, af_currency: 'MYR' });
}

/** Orders the plan once the customer confirms it, or first opens the page that asks how to pay. */
export function useConfirmation() {
  const dispatch = useAppDispatch();
  const amount = useAppSelector(amountToPaySelector);
  const renewalDate = useAppSelector(currentSubscriptionNextRenewalDateSelector);
  const isOfferValid = useAppSelector(isNewOfferValidSelector);
  // The order includes the promotion code, so the button waits until the code is checked.
  const isCheckingCode = useIsLoading('verifyPromotionCode');
  const isPaying = useAppSelector(isPaymentRunningSelector);
  const trackCheckout = useCheckoutEvents();

  const place = useEffectEvent((moment: Moment) => {
    if (moment === 'now') return void dispatch(payForNewPlan(amount));
    dispatch(updateChangePlanDate(renewalDate));
    dispatch(changePlan());
  });

  const [confirmed, setConfirmed] = useState<Moment>();
  useEffect(() => {
    if (!confirmed) return;
    const timer = setTimeout(() => {
      place(confirmed);
      setConfirmed(undefined);
    }, ORDER_DELAY);
    return () => clearTimeout(timer);
  }, [confirmed]);
  // Leaving the page cancels an order that hasn't been sent yet.
  useFocusEffect(useCallback(() => () => setConfirmed(undefined), []));

  // Only a promotion code entered on this page counts, so drop any other when the page opens and closes. The pages of a
  // payment open above this one, so the code stays while the customer pays.
  useLayoutEffect(() => {
    dispatch(setPromotion(null));
    return () => void dispatch(setPromotion(null));
  }, [dispatch]);

  return {
    isOfferValid,
    canConfirm: isOfferValid && !isCheckingCode,
    isBusy: confirmed !== undefined || isPaying,
    confirm(moment: Moment) {
      trackCheckout();
      setConfirmed(earlier => earlier ?? moment);
    },
  };
}
