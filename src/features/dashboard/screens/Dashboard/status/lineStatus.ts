import { AppConfig } from '@/config';
import { hasIdentificationSelector, isIndividualValidSelector } from '@/features/account/state';
import { lastCheckpointSelector } from '@/features/activation/state';
import { deliveryResourcesSelector, type DeliveryStatus } from '@/features/lines/state';
import type { RootState } from '@/services/store';

import {
  areSubscriptionsKnownSelector,
  currentLineStateSelector,
  hasRefreshedAtLeastOnceSelector,
  subscriptionsToActivateWithPlanSelector,
  type LineState,
} from '../../../state';

/** The stations on the way to a first line. They lead to an activation, so they need an app that activates. */
const ON_THE_WAY_TO_A_LINE = [
  'noSim',
  'continueActivation',
  'simArrived',
  'simOnTheWay',
  'simCancelled',
  'simOrdered',
] as const;

export type LineStatus =
  | 'unknown'
  | 'identityCheck'
  | Exclude<LineState, 'inUse' | 'ordered' | 'ended'>
  | 'portInOrdered'
  | 'portInRunning'
  | (typeof ON_THE_WAY_TO_A_LINE)[number];

const STATUS_OF_DELIVERY: Partial<Record<DeliveryStatus, LineStatus>> = {
  delivered: 'simArrived',
  shipped: 'simOnTheWay',
  cancelled: 'simCancelled',
};

function statusOfOrders(state: RootState): LineStatus {
  if (lastCheckpointSelector(state)) return 'continueActivation';

  const [ordered] = subscriptionsToActivateWithPlanSelector(state);
  const [delivery, secondDelivery] = deliveryResourcesSelector(state);
  if (!ordered && !delivery) return 'noSim';
  if (ordered?.portability && (!delivery || ordered.status !== 'CREATED')) {
    return ordered.orderState === 'IN_PROGRESS' ? 'portInRunning' : 'portInOrdered';
  }
  return (delivery && !secondDelivery && STATUS_OF_DELIVERY[delivery.status]) || 'simOrdered';
}

function statusOf(state: RootState): LineStatus {
  // Lines that could not be read must not pass for no lines.
  if (!areSubscriptionsKnownSelector(state)) return 'unknown';
  if (hasIdentificationSelector(state) && !isIndividualValidSelector(state)) return 'identityCheck';

  const line = currentLineStateSelector(state);
  return line === null || line === 'inUse' || line === 'ordered' || line === 'ended' ? statusOfOrders(state) : line;
}

const isFetching = (state: RootState) =>
  !hasRefreshedAtLeastOnceSelector(state) || (state.customer.fetching && Object.keys(state.customer.data).length === 0);

/** Why the customer has no line to use. Null when there is one, or nothing to say yet. */
export function lineStatusSelector(state: RootState): LineStatus | null {
  if (currentLineStateSelector(state) === 'inUse' || isFetching(state)) return null;
  const status = statusOf(state);
  return !AppConfig.canActivateSIM && ON_THE_WAY_TO_A_LINE.some(station => station === status) ? null : status;
}
