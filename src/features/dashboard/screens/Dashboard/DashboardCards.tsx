import { useAppSelector } from '@/services/store';

import { PromoFrame } from '../../components/boosters/PromoFrame';
import { WhatsNew } from '../../components/content/WhatsNew';
import { PlanFrame } from '../../components/plan/PlanFrame';
import { DashboardCard } from '../../components/roaming/DashboardCard';
import { InternationalFrame } from '../../components/roaming/InternationalFrame';
import { isLineOFFSelector, isSubscriptionVisibleSelector } from '../../state';
import { LoadingShimmer } from './LoadingShimmer';
import { LatestOrderCard } from './status/LatestOrderCard';
import { PendingOrderStatus } from './status/PendingOrderStatus';

/** The cards from top to bottom. The page gives them their insets and gaps; the first lies over the header's picture. */
export function DashboardCards() {
  const isLineVisible = useAppSelector(isSubscriptionVisibleSelector);
  const isLineOff = useAppSelector(isLineOFFSelector);

  return (
    <>
      <LatestOrderCard />
      {isLineVisible && !isLineOff ? (
        <>
          <PendingOrderStatus />
          <InternationalFrame />
          <PlanFrame />
          <PromoFrame />
        </>
      ) : (
        <LoadingShimmer />
      )}
      {isLineVisible && <DashboardCard />}
      <WhatsNew />
    </>
  );
}
