import { combineReducers, type Action } from '@reduxjs/toolkit';

import type { BonusInfo, ProductOffering, ReferralReward } from '@/platform';

import {
  setActivationBonus,
  setEligibleMandatoryBonuses,
  setGodchildBonus,
  setMandatoryBonuses,
  setReferralBonuses,
  setSubscriptionBonuses,
} from './actions';

/** The godfather is the customer who invites, the godchild the new customer. */
interface Referral {
  /**
   * What the godchild gets: at first the reward of the referral programme, then the catalogue's offering once that is
   * read.
   */
  readonly godchild: ReferralReward | BonusInfo | null;
  readonly godfather: ReferralReward | null;
  /** True if the godchild gets a discount instead of credits. */
  readonly isDiscount: boolean;
  /** The discount, in positive cents. It has its own field because the offering replaces `godchild`. */
  readonly discount: number;
  readonly endDateTime?: number | null;
}

const noReferral: Referral = { godchild: null, godfather: null, isDiscount: false, discount: 0 };

function referralReducer(state = noReferral, action: Action): Referral {
  if (setGodchildBonus.match(action)) return { ...state, godchild: action.payload.godchildBonus };

  const bonuses = setReferralBonuses.match(action) && action.payload.referralBonuses;
  return bonuses ? { ...state, ...bonuses, discount: bonuses.isDiscount ? bonuses.godchild.price : 0 } : state;
}

interface Activation {
  readonly credit: null;
  readonly activationBonus?: BonusInfo;
}

const activationReducer = (state: Activation = { credit: null }, action: Action): Activation =>
  setActivationBonus.match(action) ? { ...state, activationBonus: action.payload.activationBonus } : state;

interface Offerings {
  readonly items: readonly ProductOffering[];
}

const none: Offerings = { items: [] };

const mandatoryReducer = (state = none, action: Action): Offerings =>
  setMandatoryBonuses.match(action) ? { items: action.payload.mandatoryBonuses } : state;

const eligibleMandatoryReducer = (state = none, action: Action): Offerings =>
  setEligibleMandatoryBonuses.match(action) ? { items: action.payload.mandatoryBonuses } : state;

const subscriptionMandatoryReducer = (state = none, action: Action): Offerings =>
  setSubscriptionBonuses.match(action) ? { items: action.payload.subscriptionBonuses } : state;

/** The bonuses that the catalogue offers. */
export const bonusesReducer = combineReducers({
  referral: referralReducer,
  activation: activationReducer,
  mandatory: mandatoryReducer,
  eligibleMandatory: eligibleMandatoryReducer,
  subscriptionMandatory: subscriptionMandatoryReducer,
});
