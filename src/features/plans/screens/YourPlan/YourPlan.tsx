/*
 * Builds the page of the current line's plan from the store. Without a current line, `NoLine`
 * takes the whole page and loads the dashboard data when it opens. With one, the page shows the
 * summary, the allowances and the booked plan, and the line's state decides between the
 * reactivation button and the usual plan buttons. `NoLine` and the failed allowances share one
 * `reload`, which fetches the dashboard data again.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  AllowanceList,
  AllowanceListPlaceholder,
  AllowanceRow,
  Card,
  PlanButtons,
  PlanRenewal,
  ShortPlan,
  usageRow,
  type Bucket,
} from '@/features/dashboard/components';
import {
  areSubscriptionsKnownSelector,
  canChangePlanOrOptionsOfCurrentSubscriptionSelector,
  currentSubscriptionSelector,
  fetchDashboardData,
  isSubscriptionOFF,
  isSubscriptionVisible,
  missingUsagesSelector,
  usagesSelector,
} from '@/features/dashboard/state';
import { has, t } from '@/i18n';
import { CS, FooterPage, FullButton, ListState, Separator } from '@/kit';
import type { FormattedSubscription } from '@/platform';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { nextPlanSelector } from '../../state';
import { NextPlanDetails } from './NextPlanDetails';
import { PlanRenewer } from './PlanRenewer';
import { sortUsages } from './sortUsages';

/**
 * Gives a roaming row the catalogue's title if a translation exists, and otherwise keeps the title
 * from `usageRow`. For example, `ROAMING_ZONEA_DATA_CREDIT` loses its prefix and its ending, and
 * is looked up as `catalog.KO_ZONEA_DATA`.
 */
function rowOf(usage: Bucket, isOff: boolean) {
  const row = usageRow(usage, isOff);
  const roamingKey = `catalog.KO_${usage.label.replace('ROAMING_', '').replace('_CREDIT', '')}`;
  return usage.label.includes('ROAMING_') && has(roamingKey) ? { ...row, title: t(roamingKey) } : row;
}

/**
 * Shows what is known so far: rows can stand below the placeholder or below the failure message,
 * because `missing` and `usages` are tested separately.
 */
function Usages({ subscription, onRetry }: { subscription: FormattedSubscription; onRetry: () => void }) {
  const usages = sortUsages(useAppSelector(usagesSelector), subscription);
  const missing = useAppSelector(missingUsagesSelector);
  const isUsable = useAppSelector(canChangePlanOrOptionsOfCurrentSubscriptionSelector);
  // Without this, a line with nothing to show and nothing pending would get an empty card.
  if (usages.length === 0 && (missing === null || missing === 'none')) return null;
  return (
    <Card>
      {missing === 'fetching' && <AllowanceListPlaceholder />}
      {missing === 'failure' && (
        <ListState compact status="failed" failedText={t('Dashboard.Usage.unableToFetch')} onRetry={onRetry} />
      )}
      {usages.length > 0 && (
        <AllowanceList label={t('Dashboard.Usage.title')}>
          {usages.map(usage => (
            <AllowanceRow key={usage.label} {...rowOf(usage, !isUsable)} />
          ))}
        </AllowanceList>
      )}
    </Card>
  );
}

/**
 * Stands in for the page while the store has no current line. Once `YourPlan` finds a
 * subscription, it draws the full page instead and this component is unmounted.
 */
function NoLine({ onRetry }: { onRetry: () => void }) {
  const isLoading = useIsLoading('dashboard');
  const areLinesKnown = useAppSelector(areSubscriptionsKnownSelector);
  // `onRetry` is a new function each time `YourPlan` is drawn. As a dependency of the effect it
  // would start another load on every such render; the effect event lets the effect run once on
  // opening and still call the latest function.
  const load = useEffectEvent(onRetry);
  useEffect(() => load(), []);

  // An empty list is only believed when the lines are known. If they aren't, the load ended
  // without an answer, and the customer is offered a retry.
  const ending = areLinesKnown ? 'empty' : 'failed';
  return (
    <FooterPage contentContainerStyle={styles.page}>
      <ListState
        status={isLoading ? 'loading' : ending}
        placeholders={{ count: 2, height: 130, gap: 16 }}
        emptyText={t('Dashboard.Plan.shortPlanLineOff')}
        onRetry={onRetry}
      />
    </FooterPage>
  );
}

/** The current line's plan in detail: its renewal, the remaining allowances, and the booked plan. */
export function YourPlan() {
  const dispatch = useAppDispatch();
  const subscription = useAppSelector(currentSubscriptionSelector);
  const nextPlan = useAppSelector(nextPlanSelector);
  const reload = () => void dispatch(fetchDashboardData());
  // The hooks of this component must stay above this return, because React needs the same hooks in
  // the same order in each render.
  if (!subscription) return <NoLine onRetry={reload} />;

  // A line that is off gets the reactivation button in the footer and no renewal switch, even if
  // it is visible.
  const isOff = isSubscriptionOFF(subscription);

  return (
    <FooterPage
      testID="yourPlan"
      contentContainerStyle={styles.page}
      footer={
        isOff ? (
          <FullButton
            gradient
            text={t('Dashboard.Orders.reactivateNow')}
            onPress={() => navigate('recommendedPlanDuringChangePlanModeOff')}
          />
        ) : (
          <PlanButtons inFooter subscription={subscription} />
        )
      }
    >
      <Card style={styles.summary}>
        <View style={styles.ends}>
          <ShortPlan showSpeed style={CS.flex} />
          <PlanRenewal style={styles.renewal} />
        </View>
        {isSubscriptionVisible(subscription) && !isOff && (
          <>
            <Separator noMargin />
            <PlanRenewer />
          </>
        )}
      </Card>
      <Usages subscription={subscription} onRetry={reload} />
      {nextPlan && (
        <Card>
          <NextPlanDetails nextPlan={nextPlan} />
        </Card>
      )}
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 16 },
  summary: { gap: 14 },
  // Narrow enough to put the time below the date, so that the plan's name fits on one line.
  renewal: { maxWidth: 136 },
  ends: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
