import {
  promotionCodeSelector,
  promotionOfferSelector,
  promotionPriceSelector,
  promotionSelector,
  setPromotion,
} from '@/features/loyalty/state';
import { activateSim } from '@/features/ordering/state';
import { checkOut, paymentFlows, type PaymentInfo } from '@/features/payments/state';
import {
  lessPromotion,
  newOfferPriceSelector,
  newOfferValiditySelector,
  setNewOffer,
  upfrontPrice,
  validityTermsOf,
} from '@/features/plans/state';
import type { AppThunk, RootState } from '@/services/store';

import { isEsimSelector, SIMPrice } from '../simCardScan/selectors';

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

/** The checkout's button. With a card, that one pays. */
export const confirmActivation =
  (card?: PaymentInfo): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { activation } = paymentFlows;
    const byBoost = promotionCodeSelector(state).includes('BOOST') ? activation.startEWallet('BOOST') : undefined;
    dispatch(
      checkOut({
        during: 'activation',
        amount: activationAmountSelector(state),
        basket: [setNewOffer(state.newOffer), setPromotion(promotionSelector(state))],
        order: activateSim(),
        payment: card ? activation.card.addPaymentMean(card) : byBoost,
      }),
    );
  };
