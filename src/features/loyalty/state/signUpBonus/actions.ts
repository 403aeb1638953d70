import { createAction, type Action } from '@reduxjs/toolkit';

import type { Product } from '@/platform';
import type { AppThunk } from '@/services/store';

import type { Promotion, PromotionFlow } from './promotion';

/** The invitation code of the customer who referred this one. Null removes it. */
export const setGodfatherExternalId = createAction(
  'SIGNUP_SET_GODFATHER_EXTERNAL_ID',
  (godfatherExternalId: string | null) => ({ payload: { godfatherExternalId } }),
);

export const verifyGodfather = createAction('SIGNUP_VERIFY_GODFATHER', (godfatherExternalId: string) => ({
  payload: { godfatherExternalId },
}));

/** Asks the platform whether this customer can get the stored referral and the activation bonus. */
export const verifyBonuses = createAction('VERIFY_BONUSES');

/** Checks a promotion code or a referral code. Without `during`, it is for an activation. */
export const verifyPromotionCode = createAction(
  'SIGNUP_VERIFY_PROMOTION_CODE',
  (promotionCode: string, during?: PromotionFlow, isReferralCode: boolean = false) => ({
    payload: { promotionCode, during, isReferralCode },
  }),
);

export const setGodfatherValidity = createAction(
  'SIGNUP_SET_GODFATHER_VALIDITY',
  (isValid: boolean, error: string | null = null) => ({ payload: { isValid, error } }),
);

export const setActivationBonusValidity = createAction(
  'SIGNUP_SET_ACTIVATION_BONUS_VALIDITY',
  (isActivationBonusValid: boolean) => ({ payload: { isActivationBonusValid } }),
);

export const setActivationNotFirstSubscription = createAction(
  'SIGNUP_SET_ACTIVATION_NOT_FIRST_LINE',
  (isNotFirstSubscription: boolean) => ({ payload: { isNotFirstSubscription } }),
);

/** Null removes the promotion. */
export const setPromotion = createAction('SIGNUP_SET_PROMOTION', (promotion: Promotion | null) => ({
  payload: { promotion },
}));

/** Wraps an action that changes the purchase. The voucher was checked for the old purchase, so it is dropped first. */
export const withoutPromotion =
  (change: Action): AppThunk =>
  dispatch => {
    dispatch(setPromotion(null));
    dispatch(change);
  };

export const setActivePromotion = createAction(
  'SIGNUP_SET_ACTIVE_PROMOTION',
  (activePromotion: readonly Product[] | null) => ({ payload: { activePromotion } }),
);

/** Reads the promotions of the current line, which a new plan takes over. */
export const verifyActivePromotion = createAction('VERIFY_ACTIVE_PROMO');
