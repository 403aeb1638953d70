import { t } from '@/i18n';
import type { OrderVoucher, Product } from '@/platform';
import { createSelector, type RootState } from '@/services/store';

import { activationBonusAmountSelector, referralBonusesSelector } from '../bonuses/selectors';
import { describePromotion } from './describePromotion';
import { keptInvitationSelector } from './invitation';

const bonusOf = (state: RootState) => state.signUp.bonus;

/**
 * Returns the referral that was checked last. If it was refused, an invitation that the customer accepted before still
 * counts.
 */
function referralOf(state: RootState) {
  const { referral } = bonusOf(state);
  const kept = keptInvitationSelector(state);
  return kept && (!referral.godfatherExternalId || referral.error)
    ? { godfatherExternalId: kept, error: null }
    : referral;
}

export const godfatherExternalIdSelector = (state: RootState) => referralOf(state).godfatherExternalId || null;

const isGodfatherValid = (state: RootState) => !referralOf(state).error;

/** Whether this code is valid. Undefined if it isn't the stored one, or hasn't been checked yet. */
export function verdictOnInvitationSelector(state: RootState, code: string) {
  const { godfatherExternalId, error } = bonusOf(state).referral;
  return godfatherExternalId === code && error !== null ? !error : undefined;
}

/** The reason why the platform has refused the code, if it gave one. */
export function refusalReasonSelector(state: RootState) {
  const { error } = bonusOf(state).referral;
  return typeof error === 'string' ? error : undefined;
}

export function godfatherValidityErrorSelector(state: RootState) {
  const { error } = referralOf(state);
  return error === true ? t('SignUp.ConfirmPlan.referralPromotion.invalid.detail') : error;
}

/** The invitation that the customer has accepted, until it is used or refused. */
export const acceptedInvitationSelector = (state: RootState) =>
  isGodfatherValid(state) ? godfatherExternalIdSelector(state) : null;

/** The invitation that a SIM order includes. An applied voucher replaces it. */
export const godfatherExternalIdForOrderSimSelector = (state: RootState) =>
  orderVoucherSelector(state) ? null : acceptedInvitationSelector(state);

export const referralPromotionBonusSelector = (state: RootState) =>
  godfatherExternalIdSelector(state) ? (referralBonusesSelector(state)?.godchild ?? 0) : 0;

export const isActivationBonusValidSelector = (state: RootState) => bonusOf(state).activation.isValid;

export const isActivationNotFirstSubscriptionSelector = (state: RootState) =>
  bonusOf(state).activation.isNotFirstSubscription;

export const promotionSelector = (state: RootState) => bonusOf(state).promotionCode.promotion;

/** The stored promotion if a line was ordered with it. Orders of top-ups or of another plan don't include it. */
export function promotionOfferSelector(state: RootState) {
  const promotion = promotionSelector(state);
  return promotion?.productOffering ? promotion : null;
}

/** The applied voucher as an order takes it. */
export function orderVoucherSelector(state: RootState): OrderVoucher | undefined {
  const voucher = promotionSelector(state)?.voucher;
  return voucher?.externalId ? voucher : undefined;
}

/** What the voucher takes off, in cents. */
export function promotionPriceSelector(state: RootState) {
  const promotion = promotionSelector(state);
  return promotion?.voucher ? promotion.amount : null;
}

/** The number of billing cycles for which the promotion lasts, if it sets one. */
export const promotionCyclesSelector = (state: RootState) => promotionSelector(state)?.cycles;

const promotionBonusSelector = (state: RootState) => promotionSelector(state)?.voucher?.characteristics ?? null;
export const promotionCodeSelector = (state: RootState) => promotionSelector(state)?.voucher?.externalId ?? '';
/** A purchase with a "BOOST" voucher must be paid with the e-wallet of that name. */
export const demandsBoostSelector = (state: RootState) => promotionCodeSelector(state).includes('BOOST');
export const promotionLabelSelector = (state: RootState) => promotionBonusSelector(state)?.LABEL ?? null;

export function promotionDescriptionLabelSelector(state: RootState) {
  const promotion = promotionSelector(state);
  return promotion ? describePromotion(promotion) : undefined;
}

/**
 * Whether a product stays on the line when its plan changes. The adjustment for a plan that is paid ahead ends with
 * that plan.
 */
export const outlivesPlan = ({ name }: Product) => name !== 'UPFRONT_ADJUST_RENEW';

/** The promotions that the line keeps when its plan changes. */
export const activePromotionStateSelector = createSelector(
  [(state: RootState) => bonusOf(state).activePromotion.activePromotion],
  products => products?.filter(outlivesPlan),
);

export const activePromotionPriceStateSelector = (state: RootState) =>
  activePromotionStateSelector(state)?.[0]?.productPrices?.[0]?.price.taxIncludedAmount || null;

// A customer gets only one of three benefits: a promotion, else a valid referral, else the activation bonus.

const hasValidReferral = (state: RootState) => godfatherExternalIdForOrderSimSelector(state) !== null;

/** An invalid referral is shown with its reason, unless the customer gets the activation bonus instead. */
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
