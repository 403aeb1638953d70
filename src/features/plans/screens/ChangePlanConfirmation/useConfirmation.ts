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

/** The button is busy for so long before anything is sent, so that a double press has nothing left to press. */
const GUARD = 500;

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

/** Turns a confirmation into one order, or into the choice of how to pay first. */
export function useConfirmation() {
  const dispatch = useAppDispatch();
  const amount = useAppSelector(amountToPaySelector);
  const renewalDate = useAppSelector(currentSubscriptionNextRenewalDateSelector);
  const isOfferValid = useAppSelector(isNewOfferValidSelector);
  // The order takes it along, so it waits for the check.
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
    }, GUARD);
    return () => clearTimeout(timer);
  }, [confirmed]);
  // Leaving cancels what hasn't been sent.
  useFocusEffect(useCallback(() => () => setConfirmed(undefined), []));

  // Only a promotion that is taken on this page counts, and it doesn't outlive it. It stays under a payment's pages.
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
