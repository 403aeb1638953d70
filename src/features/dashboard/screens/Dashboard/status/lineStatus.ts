import { AppConfig } from '@/config';
import { hasIdentificationSelector, isIndividualValidSelector } from '@/features/account/state';
import { lastCheckpointSelector } from '@/features/activation/state';
import { deliveryResourcesSelector, type DeliveryStatus, type ShownDelivery } from '@/features/lines/state';
import type { RootState } from '@/services/store';

import {
  areSubscriptionsKnownSelector,
  currentLineStateSelector,
  currentSubscriptionOuidSelector,
  esimToInstallSelector,
  hasRefreshedAtLeastOnceSelector,
  hasSubscriptionEnded,
  isSubscriptionToActivate,
  runningOrderSelector,
  subscriptionsSelector,
  subscriptionsToActivateWithPlanSelector,
  type LineState,
  type OrderKind,
} from '../../../state';

/** The steps before a first line. They lead to an activation, so an app that can't activate SIMs hides them. */
const ON_THE_WAY_TO_A_LINE = [
  'activating',
  'noSim',
  'continueActivation',
  'simArrived',
  'simOnTheWay',
  'simCancelled',
  'simOrdered',
] as const;

export type LineStatus =
  | 'unknown'
  | 'beingTurnedOn'
  | 'planBeingChanged'
  | 'esimToInstall'
  | 'identityCheck'
  | Exclude<LineState, 'inUse' | 'ordered' | 'ended'>
  | 'portInOrdered'
  | 'portInRunning'
  | (typeof ON_THE_WAY_TO_A_LINE)[number];

/** If there are several SIMs, the first match decides. So a cancelled SIM only counts if there is no other. */
const DELIVERIES: readonly (readonly [status: LineStatus, deliveries: readonly DeliveryStatus[]])[] = [
  ['simArrived', ['delivered']],
  ['simOnTheWay', ['shipped']],
  ['simOrdered', ['inPreparation', 'confirmPicking']],
  ['simCancelled', ['cancelled', 'expired']],
];

/**
 * Whether a delivered SIM has been used. The platform doesn't say for which line. So this looks for a line that was
 * created after the SIM was ordered, and has ended.
 */
function wasPutToUse(state: RootState, { status, orderDate }: ShownDelivery) {
  const lines = subscriptionsSelector(state);
  if (status !== 'delivered' || !orderDate || lines.some(isSubscriptionToActivate)) return false;
  return lines.some(line => hasSubscriptionEnded(line) && (line.dateTimeCreate ?? 0) >= orderDate);
}

function statusOfOrders(state: RootState): LineStatus {
  const [ordered] = subscriptionsToActivateWithPlanSelector(state);
  const deliveries = deliveryResourcesSelector(state).filter(delivery => !wasPutToUse(state, delivery));
  const isPortIn = ordered?.portability && (deliveries.length === 0 || ordered.status !== 'CREATED');

  const isActivating = runningOrderSelector(state, 'activation');
  // Bringing a number from another operator takes days, and the customer must keep the old SIM until then.
  if (isActivating && !isPortIn) return 'activating';
  if (!isActivating && lastCheckpointSelector(state)) return 'continueActivation';
  if (isPortIn) return ordered.orderState === 'IN_PROGRESS' ? 'portInRunning' : 'portInOrdered';
  const [furthest] = DELIVERIES.find(([, those]) => deliveries.some(({ status }) => those.includes(status))) ?? [];
  return furthest ?? (ordered || runningOrderSelector(state, 'simOrder') ? 'simOrdered' : 'noSim');
}

/** The kind of order that makes such a line usable again. */
const TURNED_ON_BY: Partial<Record<LineState, OrderKind>> = {
  lineOff: 'plan',
  suspendedByCustomer: 'resumption',
  suspendedByAgent: 'resumption',
};

function isBeingTurnedOn(state: RootState) {
  const line = currentLineStateSelector(state);
  const kind = line && TURNED_ON_BY[line];
  return kind && runningOrderSelector(state, kind, currentSubscriptionOuidSelector(state));
}

function statusOf(state: RootState): LineStatus {
  // The lines couldn't be read, so don't say that there is none.
  if (!areSubscriptionsKnownSelector(state)) return 'unknown';
  if (hasIdentificationSelector(state) && !isIndividualValidSelector(state)) return 'identityCheck';

  if (isBeingTurnedOn(state)) return 'beingTurnedOn';
  const line = currentLineStateSelector(state);
  return line === null || line === 'inUse' || line === 'ordered' || line === 'ended' ? statusOfOrders(state) : line;
}

const isFetching = (state: RootState) =>
  !hasRefreshedAtLeastOnceSelector(state) || (state.customer.fetching && Object.keys(state.customer.data).length === 0);

function statusOfLineInUse(state: RootState): LineStatus | null {
  if (esimToInstallSelector(state)) return 'esimToInstall';
  const isChanging = runningOrderSelector(state, 'plan', currentSubscriptionOuidSelector(state));
  return isChanging ? 'planBeingChanged' : null;
}

/** Returns why the customer can't use a line, or what the line in use waits for. Null if there is nothing to say. */
export function lineStatusSelector(state: RootState): LineStatus | null {
  if (isFetching(state)) return null;
  if (currentLineStateSelector(state) === 'inUse') return statusOfLineInUse(state);
  const status = statusOf(state);
  return !AppConfig.canActivateSIM && ON_THE_WAY_TO_A_LINE.some(station => station === status) ? null : status;
}
