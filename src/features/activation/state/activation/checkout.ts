import { isEsimSelector, lineToActivateSelector, SIMPrice } from '@/features/lines/state';
import { promotionSelector, setPromotion } from '@/features/loyalty/state';
import { chosenPhoneNumberSelector } from '@/features/ordering/state';
import { checkOut, demandedPayment, type PaymentInfo } from '@/features/payments/state';
import { newOfferBillSelector, setNewOffer } from '@/features/plans/state';
import type { AppThunk, RootState } from '@/services/store';

import { activateSim } from './actions';

/** The price of the plan and, for an eSIM, also that of the eSIM. */
export const activationBillSelector = (state: RootState) =>
  newOfferBillSelector(state, isEsimSelector(state) ? SIMPrice(state) : null);

/** The cents that the activation costs now. */
export const activationAmountSelector = (state: RootState) => activationBillSelector(state).total;

/** Runs when the customer confirms the checkout. If a card is given, she pays with it. */
export const confirmActivation =
  (card?: PaymentInfo): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const line = lineToActivateSelector(state);
    dispatch(
      checkOut({
        during: 'activation',
        subject: { kind: 'activation', line: typeof line === 'object' ? line.ouid : null },
        amount: activationAmountSelector(state),
        basket: [setNewOffer(state.newOffer), setPromotion(promotionSelector(state))],
        order: activateSim(),
        phoneNumber: chosenPhoneNumberSelector(state),
        payment: demandedPayment(state, 'activation', card),
      }),
    );
  };
