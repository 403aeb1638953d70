import { t } from '@/i18n';
import type { OrderVoucher, Product } from '@/platform';
import { createSelector, type RootState } from '@/services/store';

import { activationBonusAmountSelector, referralBonusesSelector } from '../bonuses/selectors';
import { describePromotion } from './describePromotion';
import { keptInvitationSelector } from './invitation';

const bonusOf = (state: RootState) => state.signUp.bonus;

/** The code that was checked last. A refused one doesn't take the place of an invitation that was accepted before. */
function referralOf(state: RootState) {
  const { referral } = bonusOf(state);
  const kept = keptInvitationSelector(state);
  return kept && (!referral.godfatherExternalId || referral.error)
    ? { godfatherExternalId: kept, error: null }
    : referral;
}

export const godfatherExternalIdSelector = (state: RootState) => referralOf(state).godfatherExternalId || null;

const isGodfatherValid = (state: RootState) => !referralOf(state).error;

/** Whether this very code holds. Undefined unless it is the stored one and has been checked. */
export function verdictOnInvitationSelector(state: RootState, code: string) {
  const { godfatherExternalId, error } = bonusOf(state).referral;
  return godfatherExternalId === code && error !== null ? !error : undefined;
}

/** Why the platform has refused the code, where it gave a reason. */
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

/** A voucher stands in the invitation's place for as long as it is applied. */
export const godfatherExternalIdForOrderSimSelector = (state: RootState) =>
  orderVoucherSelector(state) ? null : acceptedInvitationSelector(state);

export const referralPromotionBonusSelector = (state: RootState) =>
  godfatherExternalIdSelector(state) ? (referralBonusesSelector(state)?.godchild ?? 0) : 0;

export const isActivationBonusValidSelector = (state: RootState) => bonusOf(state).activation.isValid;

export const isActivationNotFirstSubscriptionSelector = (state: RootState) =>
  bonusOf(state).activation.isNotFirstSubscription;

export const promotionSelector = (state: RootState) => bonusOf(state).promotionCode.promotion;

/** The stored promotion where a line was ordered with it. An order of top-ups or of another plan can't bring it. */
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

/** For how many billing cycles it takes that off, where it says so. */
export const promotionCyclesSelector = (state: RootState) => promotionSelector(state)?.cycles;

const promotionBonusSelector = (state: RootState) => promotionSelector(state)?.voucher?.characteristics ?? null;
export const promotionCodeSelector = (state: RootState) => promotionSelector(state)?.voucher?.externalId ?? '';
/** Such a voucher must be paid for with the e-wallet of that name. */
export const demandsBoostSelector = (state: RootState) => promotionCodeSelector(state).includes('BOOST');
export const promotionLabelSelector = (state: RootState) => promotionBonusSelector(state)?.LABEL ?? null;

export function promotionDescriptionLabelSelector(state: RootState) {
  const promotion = promotionSelector(state);
  return promotion ? describePromotion(promotion) : undefined;
}

/** The adjustment of a plan paid ahead ends with that plan. */
export const outlivesPlan = ({ name }: Product) => name !== 'UPFRONT_ADJUST_RENEW';

/** The promotions that a new plan takes over. */
export const activePromotionStateSelector = createSelector(
  [(state: RootState) => bonusOf(state).activePromotion.activePromotion],
  products => products?.filter(outlivesPlan),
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
