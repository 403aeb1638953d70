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
  /** Null was never checked, and counts as valid like false. A text says why it is invalid; true gives no reason. */
  readonly error: string | boolean | null;
}

const noReferral: Referral = { godfatherExternalId: null, error: null };

function referralReducer(state = noReferral, action: Action): Referral {
  // It may be the one that an ordered line came with.
  if (forgetActivation.match(action)) return noReferral;
  if (setGodfatherExternalId.match(action)) return { ...state, ...action.payload };
  if (!setGodfatherValidity.match(action)) return state;

  const { isValid, error } = action.payload;
  return { ...state, error: isValid ? false : error || true };
}

interface Activation {
  /** The activation bonus is open to this customer. */
  readonly isValid: boolean;
  /** An activation was refused the bonus, because the customer has a line already. */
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
  /** What runs on the line for a limited number of cycles. Null until that has been asked. */
  readonly activePromotion: readonly Product[] | null;
}

const unasked: ActivePromotion = { subscriptionOuid: null, activePromotion: null };

const activePromotionReducer = (state = unasked, action: Action): ActivePromotion =>
  setActivePromotion.match(action) ? { ...state, ...action.payload } : forCurrentLine(state, action, unasked);

/** Which benefit the customer brings to a purchase. */
export const signUpBonusReducer = combineReducers({
  referral: referralReducer,
  activation: activationReducer,
  promotionCode: promotionCodeReducer,
  activePromotion: activePromotionReducer,
});
