import type { BonusInfo, ReferralReward } from '@/platform';
import { formatValue } from '@/services/format/formatValue';
import { createSelector, type RootState } from '@/services/store';

/**
 * Returns the data that a bonus gives, such as "5 GB". Null if it gives none, or if its offering hasn't been read yet.
 */
export function dataAmountOf(bonus: BonusInfo | ReferralReward | null | undefined) {
  const data = bonus && 'credit' in bonus ? bonus.credit?.DATA : undefined;
  return data ? formatValue(data.value, data.unit) : null;
}

export const referralBonusesSelector = createSelector(
  [(state: RootState) => state.bonuses.referral],
  ({ godchild, godfather, isDiscount }) => (godchild && godfather ? { godchild, godfather, isDiscount } : null),
);

/** The data that an invited customer gets, if any. */
export const godchildDataAmountSelector = (state: RootState) => dataAmountOf(referralBonusesSelector(state)?.godchild);

export const isDiscountSelector = (state: RootState) => state.bonuses.referral.isDiscount;

/** The discount for an invited customer, in positive cents. 0 if she gets credits instead. */
export const referralDiscountSelector = (state: RootState) => state.bonuses.referral.discount;

export const activationBonusAmountSelector = (state: RootState) =>
  dataAmountOf(state.bonuses.activation.activationBonus);

export const mandatoryBonusesSelector = (state: RootState) => state.bonuses.mandatory.items;
export const eligibleMandatoryBonusesSelector = (state: RootState) => state.bonuses.eligibleMandatory.items;
export const subscriptionMandatoryBonusesSelector = (state: RootState) => state.bonuses.subscriptionMandatory.items;
