/*
 * Builds the dashboard's main card from the current line: a head, a band with plan and renewal,
 * the allowances, and the buttons. `PlanFrame` decides between nothing, a placeholder and the
 * card; inside the card, `Usages` makes its own choice for the allowances. The components read
 * most of their data from the store, so little is passed down. Real card and placeholder share
 * their styles and order of sections, and should be changed together.
 */
import { useEffect, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { fetchAvailableTopUps } from '@/features/topup/state';
import { t } from '@/i18n';
import { CS, quietTextColor, Shimmer, Text, useThemeColors } from '@/kit';
import type { FormattedSubscription } from '@/platform';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import {
  basePlanSelector,
  canChangePlanOrOptionsOfCurrentSubscriptionSelector,
  currentSubscriptionSelector,
  currentSubscriptionValiditySelector,
  isSubscriptionSuspended,
  isUsageAwaitedSelector,
  missingUsagesSelector,
  touchPlanFrame,
} from '../../state';
import { AllowanceListPlaceholder, ROW_GAP } from '../allowances/AllowanceList';
import { Card, CARD, CardHead, CardHeadPlaceholder } from '../card/Card';
import { placeUsages } from './placeUsages';
import { PlanButtons, PlanButtonsPlaceholder } from './PlanButtons';
import { PlanRenewal } from './PlanRenewal';
import { SachetFrame } from './SachetFrame';
import { ShortPlan } from './ShortPlan';
import { UsageList } from './UsageList';

/** A tinted band across the card. It separates the plan from the allowances below. */
function Band({ children }: PropsWithChildren) {
  const { dark } = useThemeColors();
  return (
    <View testID="plan-summary" style={[styles.band, dark ? styles.bandOnDark : styles.bandOnLight]}>
      {children}
    </View>
  );
}

/**
 * While missing usages are fetched, placeholders stand in for the whole list. After a failure the
 * usages that are known are still shown, with a message below them.
 */
function Usages({ subscription }: { subscription: FormattedSubscription }) {
  const { dark } = useThemeColors();
  const basePlan = useAppSelector(basePlanSelector);
  const validity = useAppSelector(currentSubscriptionValiditySelector);
  const isUsable = useAppSelector(canChangePlanOrOptionsOfCurrentSubscriptionSelector);
  const missing = useAppSelector(missingUsagesSelector);

  if (missing === 'fetching') return <AllowanceListPlaceholder />;
  return (
    <>
      <SachetFrame title={t('Sachet.title')} />
      <UsageList sortedUsages={placeUsages(subscription, basePlan, validity)} isDimmed={!isUsable} />
      {missing === 'failure' && (
        <Text size={13} color={quietTextColor(dark)} textAlign="center" style={styles.failure}>
          {t('Dashboard.Usage.unableToFetch')}
        </Text>
      )}
    </>
  );
}

/** The current line's plan, its renewal and its allowances. */
export function PlanFrame() {
  const dispatch = useAppDispatch();
  const subscription = useAppSelector(currentSubscriptionSelector);
  const isFetching = useIsLoading('fetchAllSubscriptions');

  const isUsageAwaited = useAppSelector(isUsageAwaitedSelector);
  const ouid = subscription?.ouid;
  // Depends on the line's id and not on the subscription object, so a reload that replaces the
  // object doesn't fetch the offers again. A switch to another line does.
  useEffect(() => {
    if (ouid) dispatch(fetchAvailableTopUps());
  }, [dispatch, ouid]);

  // A line without a plan hides the card only once the fetch is over, since the plan may still
  // arrive. The check comes after all hooks, which must run on every render.
  if (!subscription || (!subscription.plan && !isFetching)) return null;
  // With the usage, a roaming card may appear above this one. Wait for it, so that the plan doesn't move while the
  // customer reads it.
  if (isUsageAwaited) return <PlanFramePlaceholder />;

  // A suspended line gets no action in the head, so its plan can't be opened from here.
  const viewPlan = { text: t('Dashboard.Plan.actionTitle'), onPress: () => dispatch(touchPlanFrame()) };
  return (
    <Card>
      <CardHead
        title={t('Dashboard.Plan.title')}
        action={isSubscriptionSuspended(subscription) ? undefined : viewPlan}
      />
      <View style={styles.sections}>
        <Band>
          <ShortPlan style={CS.flex} />
          <PlanRenewal showRemainingDay />
        </Band>
        <Usages subscription={subscription} />
        <PlanButtons subscription={subscription} />
      </View>
    </Card>
  );
}

/**
 * `accessible` joins the shimmers into one element, so a screen reader announces a single
 * "loading" instead of many empty parts.
 */
export function PlanFramePlaceholder() {
  return (
    <Card testID="plan-placeholder" accessible role="progressbar" aria-label={t('loading')}>
      <CardHeadPlaceholder />
      <View style={styles.sections}>
        <Band>
          <Shimmer width={130} height={34} borderRadius={8} />
          <Shimmer width={96} height={34} borderRadius={8} />
        </Band>
        <AllowanceListPlaceholder />
        <PlanButtonsPlaceholder />
      </View>
    </Card>
  );
}

/**
 * The band's negative side margin cancels the card's padding, so its colour reaches both edges.
 * The equal padding inside brings its content back in line with the rest of the card, so both must
 * keep using `CARD.inset`. `ROW_GAP` comes from the allowance list and spaces the sections.
 */
const styles = StyleSheet.create({
  sections: { gap: ROW_GAP },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginHorizontal: -CARD.inset,
    paddingHorizontal: CARD.inset,
    paddingVertical: 12,
  },
  bandOnLight: { backgroundColor: 'rgba(126, 211, 241, 0.16)' },
  bandOnDark: { backgroundColor: 'rgba(0, 0, 0, 0.2)' },
  failure: { paddingVertical: 16, lineHeight: 19 },
});
