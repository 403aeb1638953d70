/*
 * Decides which benefit rows to show for the current order and draws them in a fixed order: plan
 * bonuses, activation bonus, extra data, referral, applied code, ordered code, expired code. The
 * decisions are selectors over the shared store, so removing a voucher or referral in one row can
 * make the activation bonus reappear in another. While the bonuses are being verified, a spinner
 * stands in for all rows.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { currentSubscriptionSelector, hasActiveOrSuspendedSubscriptions } from '@/features/dashboard/state';
import {
  atLeast20GBBaseDataPlanSelected,
  isUnlimitedOptionSelected,
  newOfferValiditySelector,
} from '@/features/plans/state';
import { has, t } from '@/i18n';
import { ActivityIndicator } from '@/kit';
import { useAppSelector, useIsLoading, type RootState } from '@/services/store';

import {
  activationBonusAmountSelector,
  eligibleMandatoryBonusesSelector,
  isActivationNotFirstSubscriptionSelector,
  promotionDescriptionLabelSelector,
  promotionOfferSelector,
  promotionSelector,
  shouldBenefitFromActivationBonusSelector,
  shouldShowGodfatherSelector,
} from '../../state';
import { BonusDetailRow } from './BonusDetailRow';
import { AppliedPromotion, PromotionCodeDetails } from './PromotionCodeDetails';
import { ReferralPromotionDetails } from './ReferralPromotionDetails';

/**
 * Two sources must agree: the customer has no active or suspended line, and the flag that this
 * activation is not the first subscription is unset. Either one alone takes the activation bonus
 * away.
 */
const isFirstLineSelector = (state: RootState) =>
  !hasActiveOrSuspendedSubscriptions(state) && !isActivationNotFirstSubscriptionSelector(state);

/**
 * Being a first line is not enough: an applied voucher or referral also suppresses the activation
 * bonus, and the extra data with it.
 */
const getsActivationBonusSelector = (state: RootState) =>
  isFirstLineSelector(state) && shouldBenefitFromActivationBonusSelector(state);

/** The customer gets the extra data only together with the activation bonus. */
const getsExtraDataSelector = (state: RootState) =>
  getsActivationBonusSelector(state) &&
  atLeast20GBBaseDataPlanSelected(state) &&
  !isUnlimitedOptionSelected(state) &&
  !newOfferValiditySelector(state);

/** The expired code that the line was ordered with, unless another benefit replaces it. */
const expiredCodeSelector = (state: RootState) =>
  promotionSelector(state) || shouldShowGodfatherSelector(state)
    ? undefined
    : currentSubscriptionSelector(state)?.promo?.code;

/**
 * A bonus whose texts are in the operator's label files. Without a text it gets no row, but is ordered all the same.
 */
function LabelledBonus({ name, subtitle }: { name: string; subtitle: 'confirm' | 'subtitle' }) {
  // For the name `NAMED` and the part `title` this looks up `bonus.NAMED.title`. Asking `has`
  // first gives undefined for a missing label, which the row can then leave out.
  const label = (part: string) => {
    const key = `bonus.${name}.${part}`;
    return has(key) ? t(key) : undefined;
  };
  // Only the title decides whether there is a row; a missing subtitle merely drops that line.
  const title = label('title');
  return title ? <BonusDetailRow title={title} subtitle={label(subtitle)} /> : null;
}

/**
 * Passes no `onDelete`, so the customer can't remove this bonus directly.
 */
function ActivationBonusDetails() {
  const amount = useAppSelector(activationBonusAmountSelector);
  return (
    <BonusDetailRow
      title={t('SignUp.ConfirmPlan.activationBonus.title', { amount })}
      subtitle={t('SignUp.ConfirmPlan.activationBonus.subtitle', { amount })}
    />
  );
}

/** The benefits that the customer gets with the plan or the SIM that she orders, one row each. */
export function BonusDetails({ style }: { style?: StyleProp<ViewStyle> }) {
  const isVerifying = useIsLoading('verifyBonuses');
  const eligibleBonuses = useAppSelector(eligibleMandatoryBonusesSelector);
  const getsActivationBonus = useAppSelector(getsActivationBonusSelector);
  // A plan with 20 GB qualifies, one with 19 GB doesn't. An unlimited plan or one paid ahead loses
  // this row too, but keeps the activation bonus.
  const getsExtraData = useAppSelector(getsExtraDataSelector);
  const showsReferral = useAppSelector(shouldShowGodfatherSelector);
  const orderedCode = useAppSelector(promotionOfferSelector)?.code;
  const description = useAppSelector(promotionDescriptionLabelSelector);
  const expiredCode = useAppSelector(expiredCodeSelector);
  // This return has to stay below the selectors: hooks must run in the same order on every render,
  // whether or not the check is loading.
  if (isVerifying) return <ActivityIndicator style={[styles.spinner, style]} />;

  return (
    <View style={[styles.rows, style]}>
      {eligibleBonuses.map(({ ouid, name }) => (
        <LabelledBonus key={ouid} name={name} subtitle="confirm" />
      ))}
      {getsActivationBonus && <ActivationBonusDetails />}
      {getsExtraData && <LabelledBonus name="bonus7" subtitle="subtitle" />}
      {showsReferral && <ReferralPromotionDetails />}
      <AppliedPromotion />
      {!!orderedCode && <PromotionCodeDetails code={orderedCode} customSubtitle={description} />}
      {!!expiredCode && (
        <PromotionCodeDetails
          isInvalid
          code={expiredCode}
          customSubtitle={t('error.validation.promoCodeHaveExpired')}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 8 },
  spinner: { height: 56 },
});
