import { AppConfig } from '@/config';
import { promotionCodeSelector, promotionOfferSelector, promotionPriceSelector } from '@/features/loyalty/state';
import { activateSim } from '@/features/ordering/state';
import {
  canSkipSelectPayment,
  refreshPaymentDetailsDuringActivate,
  setPaymentAmount,
  startEWalletActivation,
} from '@/features/payments/state';
import {
  lessPromotion,
  newOfferPriceSelector,
  newOfferValiditySelector,
  upfrontPrice,
  validityTermsOf,
} from '@/features/plans/state';
import type { AppThunk, RootState } from '@/services/store';

import { isEsimSelector, SIMPrice } from '../simCardScan/selectors';
import { openActivationPage } from './router';

/** A month of the plan, less the voucher. */
export const activationPlanPriceSelector = (state: RootState) =>
  lessPromotion(newOfferPriceSelector(state), promotionPriceSelector(state));

/** Paid once, however many months are paid ahead. */
export const eSimFeeSelector = (state: RootState) =>
  isEsimSelector(state) ? (SIMPrice(state)?.taxIncludedAmount ?? 0) : 0;

/** The cents that the activation costs now. */
export function activationAmountSelector(state: RootState) {
  const offerDiscount = Math.abs(promotionOfferSelector(state)?.price ?? 0);
  const monthly = lessPromotion(activationPlanPriceSelector(state), offerDiscount);
  const terms = validityTermsOf(newOfferValiditySelector(state));
  return (terms.cycles > 0 ? upfrontPrice(monthly, terms) : monthly) + eSimFeeSelector(state);
}

/** The checkout's button: activates at once where the platform can take the amount by itself, else asks for it. */
export const confirmActivation = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const amount = activationAmountSelector(state);
  const mustPayByBoost = amount > 0 && promotionCodeSelector(state).includes('BOOST');
  if (!mustPayByBoost && canSkipSelectPayment(state, amount)) return void dispatch(activateSim());

  dispatch(setPaymentAmount(amount));
  if (mustPayByBoost) dispatch(startEWalletActivation('BOOST'));
  else if (AppConfig.canUseOnlineBanking) openActivationPage('selectPaymentDuringActivation');
  else dispatch(refreshPaymentDetailsDuringActivate());
};
