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

/** The cards from top to bottom. The page gives them their insets and gaps; the first lies over the header's picture. */
export function DashboardCards() {
  const isLineVisible = useAppSelector(isSubscriptionVisibleSelector);
  const isLineOff = useAppSelector(isLineOFFSelector);
  const hasPlan = isLineVisible && !isLineOff;
  const isUsageAwaited = useAppSelector(isUsageAwaitedSelector);

  // Until the first load has ended, nobody knows which cards there will be. A later one leaves them as they are.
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
      {/* The plan takes as much room as its usage needs, which would push these away from under a finger. */}
      {!(hasPlan && isUsageAwaited) && (
        <>
          {isLineVisible && <DashboardCard />}
          <WhatsNew />
        </>
      )}
    </>
  );
}
