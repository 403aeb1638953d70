import { useAppSelector } from '@/services/store';

import { PlanFramePlaceholder } from '../../components/plan/PlanFrame';
import { hasRefreshedAtLeastOnceSelector } from '../../state';

/** Holds the place of the line's cards during the first load. A later one leaves the page as it is until it ends. */
export function LoadingShimmer() {
  return useAppSelector(hasRefreshedAtLeastOnceSelector) ? null : <PlanFramePlaceholder />;
}
