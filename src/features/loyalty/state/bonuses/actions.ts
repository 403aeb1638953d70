import { createAction } from '@reduxjs/toolkit';

import type { BonusInfo, Ouid, ProductOffering, ReferralBonuses } from '@/platform';

export const fetchReferralBonuses = createAction('FETCH_REFERRAL_BONUSES');
export const fetchActivationBonus = createAction('FETCH_ACTIVATION_BONUS');

/** Reads the bonuses that come with these options of the catalogue. */
export const fetchMandatoryBonuses = createAction('FETCH_MANDATORY_BONUSES', (ouids: readonly Ouid[]) => ({
  payload: { ouids, checkEligibility: false },
}));

/** Does the same for the offer that the customer is composing. Its order includes these bonuses. */
export const fetchEligibleMandatoryBonuses = createAction(
  'FETCH_ELIGIBLE_MANDATORY_BONUSES',
  (ouids: readonly Ouid[]) => ({ payload: { ouids, checkEligibility: true } }),
);

/** Does the same for the plan that is booked for the renewal. */
export const checkSubscriptionBonuses = createAction('CHECK_SUBSCRIPTION_BONUSES', (ouids: readonly Ouid[]) => ({
  payload: { ouids },
}));

export const setReferralBonuses = createAction('SET_REFERRAL_BONUSES', (referralBonuses: ReferralBonuses | null) => ({
  payload: { referralBonuses },
}));

export const setGodchildBonus = createAction('SET_GODCHILD_BONUS', (godchildBonus: BonusInfo) => ({
  payload: { godchildBonus },
}));

export const setActivationBonus = createAction('SET_ACTIVATION_BONUS', (activationBonus: BonusInfo) => ({
  payload: { activationBonus },
}));

const withMandatoryBonuses = (mandatoryBonuses: readonly ProductOffering[]) => ({ payload: { mandatoryBonuses } });

export const setMandatoryBonuses = createAction('SET_MANDATORY_BONUSES', withMandatoryBonuses);
export const setEligibleMandatoryBonuses = createAction('SET_ELIGIBLE_MANDATORY_BONUSES', withMandatoryBonuses);

export const setSubscriptionBonuses = createAction(
  'SET_SUBSCRIPTION_BONUSES',
  (subscriptionBonuses: readonly ProductOffering[]) => ({ payload: { subscriptionBonuses } }),
);
