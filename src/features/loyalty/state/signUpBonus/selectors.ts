import { priceKeySelector } from '@/features/account/state';
import { newOfferPriceSelector } from '@/features/plans/state';
import { t } from '@/i18n';
import type { OrderVoucher } from '@/platform';
import { createSelector, type RootState } from '@/services/store';

import {
  activationBonusAmountSelector,
  isDiscountSelector,
  referralBonusesSelector,
  referralDiscountSelector,
} from '../bonuses/selectors';
import { describePromotion } from './describePromotion';
import { isPromotionOffer } from './promotion';

const bonusOf = (state: RootState) => state.signUp.bonus;

export const godfatherExternalIdSelector = (state: RootState) => bonusOf(state).referral.godfatherExternalId || null;

export const isGodfatherValid = (state: RootState) => !bonusOf(state).referral.error;

/** Whether this very code holds. Undefined unless it is the stored one and has been checked. */
export function verdictOnInvitationSelector(state: RootState, code: string) {
  const { godfatherExternalId, error } = bonusOf(state).referral;
  return godfatherExternalId === code && error !== null ? !error : undefined;
}

export function godfatherValidityErrorSelector(state: RootState) {
  const { error } = bonusOf(state).referral;
  return error === true ? t('SignUp.ConfirmPlan.referralPromotion.invalid.detail') : error;
}

export const godfatherExternalIdForOrderSimSelector = (state: RootState) =>
  isGodfatherValid(state) ? godfatherExternalIdSelector(state) : null;

/** A referral that takes money off needs a plan that costs more than that. */
export const isPlanTooCheapForReferralSelector = (state: RootState) =>
  isDiscountSelector(state) && newOfferPriceSelector(state) <= referralDiscountSelector(state);

export const godfatherExternalIdForActivateSimSelector = (state: RootState) =>
  isPlanTooCheapForReferralSelector(state) ? null : godfatherExternalIdForOrderSimSelector(state);

export const referralPromotionBonusSelector = (state: RootState) =>
  godfatherExternalIdSelector(state) ? (referralBonusesSelector(state)?.godchild ?? 0) : 0;

export const isActivationBonusValidSelector = (state: RootState) => bonusOf(state).activation.isValid;

export const isActivationNotFirstSubscriptionSelector = (state: RootState) =>
  bonusOf(state).activation.isNotFirstSubscription;

export const isPromotionCodeModalVisibleSelector = (state: RootState) => bonusOf(state).promotionCode.isModalVisible;
export const promotionSelector = (state: RootState) => bonusOf(state).promotionCode.promotion;
export const initialPromotionCodeSelector = (state: RootState) => bonusOf(state).promotionCode.initialCode;

/** The stored promotion where it is the offer that a line was ordered with. Its `price` is negative for a discount. */
export function promotionOfferSelector(state: RootState) {
  const promotion = promotionSelector(state);
  return promotion && isPromotionOffer(promotion) ? promotion : null;
}

/** The stored promotion where it is a voucher. */
function appliedVoucherSelector(state: RootState) {
  const promotion = promotionSelector(state);
  return promotion && !isPromotionOffer(promotion) ? promotion : null;
}

/** What the voucher takes off, in positive cents. */
export const promotionPriceSelector = (state: RootState) =>
  appliedVoucherSelector(state)?.productPrices?.[0]?.price?.[priceKeySelector(state)] ?? null;

export const promotionBonusSelector = (state: RootState) => appliedVoucherSelector(state)?.characteristics ?? null;
export const promotionCodeSelector = (state: RootState) => promotionBonusSelector(state)?.VOUCHER_EXTERNAL_ID ?? '';
export const promotionLabelSelector = (state: RootState) => promotionBonusSelector(state)?.LABEL ?? null;

/** The applied voucher as an order takes it. */
export function orderVoucherSelector(state: RootState): OrderVoucher | undefined {
  const externalId = promotionCodeSelector(state);
  const { characteristics, productPrices } = appliedVoucherSelector(state) ?? {};
  return externalId ? { externalId, characteristics, productPrices } : undefined;
}

export function promotionDescriptionLabelSelector(state: RootState) {
  const offer = promotionOfferSelector(state);
  return describePromotion({
    code: offer?.code ?? promotionCodeSelector(state),
    price: offer?.price ?? promotionPriceSelector(state) ?? 0,
    characteristics: promotionBonusSelector(state),
  });
}

/** The promotions that a new plan takes over. The adjustment of a plan paid ahead ends with that plan. */
export const activePromotionStateSelector = createSelector(
  [(state: RootState) => bonusOf(state).activePromotion.activePromotion],
  products => products?.filter(({ name }) => name !== 'UPFRONT_ADJUST_RENEW'),
);

export const activePromotionPriceStateSelector = (state: RootState) =>
  activePromotionStateSelector(state)?.[0]?.productPrices?.[0]?.price.taxIncludedAmount || null;

// A promotion shuts out the other two benefits, and a valid referral shuts out the activation bonus.

const hasValidReferral = (state: RootState) => godfatherExternalIdForOrderSimSelector(state) !== null;

/** An invalid referral is shown, with its reason, unless the activation bonus takes its place. */
export const shouldShowGodfatherSelector = (state: RootState) =>
  !promotionSelector(state) &&
  godfatherExternalIdSelector(state) !== null &&
  (isGodfatherValid(state) || !isActivationBonusValidSelector(state));

export const shouldBenefitFromActivationBonusSelector = (state: RootState) =>
  !promotionSelector(state) &&
  isActivationBonusValidSelector(state) &&
  Boolean(activationBonusAmountSelector(state)) &&
  !hasValidReferral(state);

export const canDeleteABonusSelector = (state: RootState) =>
  promotionSelector(state) !== null || (hasValidReferral(state) && isActivationBonusValidSelector(state));
