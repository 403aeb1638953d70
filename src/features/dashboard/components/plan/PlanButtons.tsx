/*
 * Draws the two buttons below a plan, one to buy more and one to change the plan, and their
 * placeholder. Selectors decide whether each button works, and the loading state of the dashboard
 * can make them busy. Buying more only navigates, while changing the plan first hands the current
 * plan and options to the store.
 */
import { StyleSheet, View } from 'react-native';

import { verifyActivePromotion } from '@/features/loyalty/state';
import {
  initNewOffer,
  isChangingModeSelector,
  isSubscriptionEnabledSelector,
  nextPlanSelector,
} from '@/features/plans/state';
import { fetchAvailableTopUps } from '@/features/topup/state';
import { t } from '@/i18n';
import { CS, FullButton, Shimmer, SIZE } from '@/kit';
import type { FormattedSubscription } from '@/platform';
import { afterPaint } from '@/services/afterPaint';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading, type RootState } from '@/services/store';

import {
  canChangePlanOrOptionsOfCurrentSubscriptionSelector,
  currentSubscriptionRenewalStatusSelector,
} from '../../state';

/**
 * All five conditions must hold. The comparisons are strict: an enabled state that is not yet
 * known does not count as true, and a next plan that is undefined rather than null also keeps the
 * button disabled.
 */
const canChangePlanSelector = (state: RootState) =>
  isSubscriptionEnabledSelector(state) === true &&
  !isChangingModeSelector(state) &&
  currentSubscriptionRenewalStatusSelector(state) === 'ON' &&
  canChangePlanOrOptionsOfCurrentSubscriptionSelector(state) &&
  nextPlanSelector(state) === null;

interface PlanButtonsProps {
  subscription: FormattedSubscription;
  /** True at the foot of the plan's page. There the buttons are larger, and "Buy more" works during a reload too. */
  inFooter?: boolean;
}

export function PlanButtons({ subscription: { plan, options }, inFooter }: PlanButtonsProps) {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('dashboard');
  const canBoostPlan = useAppSelector(canChangePlanOrOptionsOfCurrentSubscriptionSelector);
  const canChangePlan = useAppSelector(canChangePlanSelector);

  // The new offer starts from the plan and options the line has now. The two requests are left to
  // `afterPaint`, so that they don't delay the response to the tap.
  function changePlan() {
    dispatch(initNewOffer({ plan, options }));
    // The pages after the next one need these.
    afterPaint(() => {
      dispatch(fetchAvailableTopUps());
      dispatch(verifyActivePromotion());
    });
  }

  // Spreading `false` adds nothing, so in the footer the buttons keep their default size and
  // letters. Both share the width equally through `CS.flex`.
  const look = {
    ...(!inFooter && { medium: true, smallText: true, uppercase: true }),
    marginStyle: CS.flex,
  };
  // In the footer a reload leaves "Buy more" usable, but "Change plan" is busy in both places. The
  // longer label of the first button tells screen readers what is bought.
  return (
    <View style={styles.buttons}>
      <FullButton
        {...look}
        testID="boostPlanButton"
        text={t('buyMore')}
        aria-label={`${t('buyMore')}: ${t('booster.data')}`}
        gradient={canBoostPlan}
        inactiveColors={!canBoostPlan}
        disabled={!canBoostPlan}
        isLoading={isLoading && !inFooter}
        onPress={() => navigate('topUp')}
      />
      <FullButton
        {...look}
        testID="changePlanButton"
        text={t('changePlan')}
        secondaryButtonColors={canChangePlan}
        inactiveColors={!canChangePlan}
        disabled={!canChangePlan}
        isLoading={isLoading}
        onPress={changePlan}
        style={canChangePlan && styles.outlined}
      />
    </View>
  );
}

/**
 * Uses the same row style as the real buttons, so gap and top margin agree.
 */
export function PlanButtonsPlaceholder() {
  return (
    <View style={styles.buttons}>
      <Shimmer height={SIZE(35)} borderRadius={30} style={CS.flex} />
      <Shimmer height={SIZE(35)} borderRadius={30} style={CS.flex} />
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: SIZE(10), marginTop: 4 },
  outlined: { backgroundColor: 'transparent' },
});
