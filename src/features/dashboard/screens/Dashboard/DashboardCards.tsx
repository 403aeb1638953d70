import { useAppSelector } from '@/services/store';

import { PromoFrame } from '../../components/boosters/PromoFrame';
import { WhatsNew } from '../../components/content/WhatsNew';
import { PlanFrame, PlanFramePlaceholder } from '../../components/plan/PlanFrame';
import { DashboardCard } from '../../components/roaming/DashboardCard';
import { InternationalFrame } from '../../components/roaming/InternationalFrame';
import {
  hasRefreshedAtLeastOnceSelector,
  isLineOFFSelector,
  isSubscriptionVisibleSelector,
  isUsageAwaitedSelector,
} from '../../state';
import { LatestOrderCard } from './status/LatestOrderCard';
import { PendingOrderStatus } from './status/PendingOrderStatus';
import { PortIns } from './status/PortIns';

/** The cards from top to bottom. The page sets their margins. The first one covers part of the header's picture. */
export function DashboardCards() {
  const isLineVisible = useAppSelector(isSubscriptionVisibleSelector);
  const isLineOff = useAppSelector(isLineOFFSelector);
  const hasPlan = isLineVisible && !isLineOff;
  const isUsageAwaited = useAppSelector(isUsageAwaitedSelector);

  // Only the first load tells which cards there are. The cards stay on screen during later loads.
  if (!useAppSelector(hasRefreshedAtLeastOnceSelector)) return <PlanFramePlaceholder />;
  return (
    <>
      <LatestOrderCard />
      {isLineVisible && <PortIns />}
      {hasPlan && (
        <>
          <PendingOrderStatus />
          <InternationalFrame />
          <PlanFrame />
          <PromoFrame />
        </>
      )}
      {/* Wait for the usage: it makes the plan's card higher, and would move these while the customer taps them. */}
      {!(hasPlan && isUsageAwaited) && (
        <>
          {isLineVisible && <DashboardCard />}
          <WhatsNew />
        </>
      )}
    </>
  );
}
