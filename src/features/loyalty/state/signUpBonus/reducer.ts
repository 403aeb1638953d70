import { combineReducers, type Action } from '@reduxjs/toolkit';

import { forCurrentLine, type OfOneLine } from '@/features/dashboard/state';
import { forgetActivation } from '@/features/lines/state';
import type { Product } from '@/platform';

import {
  setActivationBonusValidity,
  setActivationNotFirstSubscription,
  setActivePromotion,
  setGodfatherExternalId,
  setGodfatherValidity,
  setPromotion,
} from './actions';
import type { Promotion } from './promotion';

interface Referral {
  readonly godfatherExternalId: string | null;
  /**
   * False if the code is valid. If it is invalid, a text with the reason, or true without one. Null until the platform
   * has checked it; until then it counts as valid.
   */
  readonly error: string | boolean | null;
}

const noReferral: Referral = { godfatherExternalId: null, error: null };

function referralReducer(state = noReferral, action: Action): Referral {
  // The referral may come from the ordered line whose activation the customer has given up.
  if (forgetActivation.match(action)) return noReferral;
  if (setGodfatherExternalId.match(action)) return { ...state, ...action.payload };
  if (!setGodfatherValidity.match(action)) return state;

  const { isValid, error } = action.payload;
  return { ...state, error: isValid ? false : error || true };
}

interface Activation {
  /** True if this customer can get the activation bonus. */
  readonly isValid: boolean;
  /** True if the platform has refused the bonus for an activation, because the customer has a line already. */
  readonly isNotFirstSubscription: boolean;
}

const unchecked: Activation = { isValid: false, isNotFirstSubscription: false };

function activationReducer(state = unchecked, action: Action): Activation {
  if (setActivationBonusValidity.match(action)) return { ...state, isValid: action.payload.isActivationBonusValid };
  return setActivationNotFirstSubscription.match(action) ? { ...state, ...action.payload } : state;
}

interface PromotionCode {
  readonly promotion: Promotion | null;
}

const noCode: PromotionCode = { promotion: null };

const promotionCodeReducer = (state = noCode, action: Action): PromotionCode =>
  setPromotion.match(action) ? action.payload : state;

interface ActivePromotion extends OfOneLine {
  /** The line's products that run for a limited number of billing cycles. Null until they have been read. */
  readonly activePromotion: readonly Product[] | null;
}

const unasked: ActivePromotion = { subscriptionOuid: null, activePromotion: null };

const activePromotionReducer = (state = unasked, action: Action): ActivePromotion =>
  setActivePromotion.match(action) ? { ...state, ...action.payload } : forCurrentLine(state, action, unasked);

/** The benefits that the customer can use in a purchase. */
export const signUpBonusReducer = combineReducers({
  referral: referralReducer,
  activation: activationReducer,
  promotionCode: promotionCodeReducer,
  activePromotion: activePromotionReducer,
});
