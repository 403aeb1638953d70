/*
 * Answers questions about the customer's lines from the table that `subscriptionsReducer` keeps by
 * `ouid`. The table is sorted by rank, `subscriptionsThat` cuts that list down with the
 * predicates, and larger lists are joined from the results. `createSelector` returns the same
 * array until its inputs change, so a reload of equal data gives callers the array they already
 * had. These arrays are shared, so they must be copied before any sorting in place.
 */
import type { FormattedSubscription, Ouid } from '@/platform';
import { hasErrorSelector as hasErrorUnder, isLoadingSelector } from '@/services/loadingStatus';
import { createSelector, type RootState } from '@/services/store';

import {
  isSubscriptionActive,
  isSubscriptionHeld,
  isSubscriptionLineON,
  isSubscriptionSuspended,
  isSubscriptionToActivate,
  phoneNumberOf,
} from './predicates';

const entitiesSelector = (state: RootState) => state.subscriptions.entities;

const hasOptions = ({ options }: FormattedSubscription) => options.length > 0;

/**
 * A failed reload doesn't turn this back to false, as the reducer ignores `fetchAllFailure`.
 */
export const areSubscriptionsKnownSelector = (state: RootState) => Boolean(state.subscriptions.isKnown);

export const subscriptionByOuidSelector = (state: RootState, ouid: Ouid): FormattedSubscription | undefined =>
  entitiesSelector(state)[ouid];

/** All lists in this file are in the customer's own order, unless they say otherwise. */
export const subscriptionsSelector = createSelector([entitiesSelector], entities =>
  Object.values(entities).sort((a, b) => a.line.rank - b.line.rank),
);

/**
 * Each call makes a selector with its own cache, so call it once at module level, not inside
 * another selector. `subscriptionsSelector` still contains ended lines; it is the predicate that
 * drops them.
 */
const subscriptionsThat = (holds: (subscription: FormattedSubscription) => boolean) =>
  createSelector([subscriptionsSelector], subscriptions => subscriptions.filter(holds));

export const activeSubscriptionsSelector = subscriptionsThat(isSubscriptionActive);
/**
 * `renewalStatus` must be exactly `ON`. A line with `PENDING_OFF` is left out here, although
 * `lineStateOf` calls it `inUse`.
 */
const activeLineONSubscriptionsSelector = subscriptionsThat(isSubscriptionLineON);
const suspendedSubscriptionsSelector = subscriptionsThat(isSubscriptionSuspended);

export const visibleSubscriptionsSelector = createSelector(
  [activeSubscriptionsSelector, suspendedSubscriptionsSelector],
  (active, suspended) => [...active, ...suspended],
);

/** The visible lines, then those that are being suspended. */
export const heldSubscriptionsSelector = createSelector(
  [visibleSubscriptionsSelector, subscriptionsThat(isSubscriptionHeld)],
  (visible, held) => [...visible, ...held.filter(line => !visible.includes(line))],
);

/**
 * A line without a date counts as 0 and so comes first. With equal dates the `ouid` decides,
 * compared as a number: 9 comes before 10, which a comparison of strings would reverse.
 */
const olderFirst = (a: FormattedSubscription, b: FormattedSubscription) =>
  (a.dateTimeCreate ?? 0) - (b.dateTimeCreate ?? 0) || Number(a.ouid) - Number(b.ouid);

/** Oldest first, not in the customer's own order. A line without a name is called by its position here. */
export const numberedSubscriptionsSelector = createSelector([heldSubscriptionsSelector], held =>
  [...held].sort(olderFirst),
);

const allToActivateSelector = subscriptionsThat(isSubscriptionToActivate);

/**
 * The two lists share no status, so no line appears twice. Held lines keep their positions when a
 * new line is ordered, because ordered ones are only appended. A line in neither list, such as an
 * ended one, gets -1 from `lineIndexSelector`.
 */
const numberedAndOrderedSelector = createSelector(
  [numberedSubscriptionsSelector, allToActivateSelector],
  (numbered, ordered) => [...numbered, ...[...ordered].sort(olderFirst)],
);

/** The line's position. Lines that aren't in service yet come last. */
export const lineIndexSelector = (state: RootState, ouid: Ouid) =>
  numberedAndOrderedSelector(state).findIndex(line => line.ouid === ouid);

export const hasActiveSubscriptions = (state: RootState) => activeSubscriptionsSelector(state).length > 0;
export const hasActiveLineOnSubscriptions = (state: RootState) => activeLineONSubscriptionsSelector(state).length > 0;
export const hasSuspendedSubscriptions = (state: RootState) => suspendedSubscriptionsSelector(state).length > 0;
export const hasVisibleSubscriptionsSelector = (state: RootState) => visibleSubscriptionsSelector(state).length > 0;
export { hasVisibleSubscriptionsSelector as hasActiveOrSuspendedSubscriptions };

export const phoneLinesSelector = createSelector([activeSubscriptionsSelector], active =>
  active.map(({ line }) => line),
);

/**
 * The flag passes through an input selector so that the cache takes it into account. Left out, it
 * is false, and lines whose order is `IN_PROGRESS` are dropped.
 */
export const subscriptionsToActivateSelector = createSelector(
  [allToActivateSelector, (_: RootState, includeInProgress: boolean = false) => includeInProgress],
  (toActivate, includeInProgress) =>
    toActivate.filter(({ orderState }) => includeInProgress || orderState !== 'IN_PROGRESS'),
);

/**
 * Starts from the unfiltered list, so `IN_PROGRESS` orders stay in whatever the flag says. A line
 * needs a number, its own or a ported one.
 */
export const subscriptionsToActivateWithPlanSelector = createSelector(
  [allToActivateSelector, (_: RootState, includePendingActive: boolean = true) => includePendingActive],
  (toActivate, includePendingActive) =>
    toActivate.filter(line => phoneNumberOf(line) && (includePendingActive || line.status !== 'PENDING_ACTIVE')),
);

/**
 * Gives the first such line itself, or undefined, rather than a boolean.
 */
export const hasSubscriptionsToActivateWithoutOptionsSelector = (state: RootState) =>
  subscriptionsToActivateSelector(state).find(line => !hasOptions(line));

/**
 * False only if there are no lines, or if all of them are `CREATED` and without options.
 */
export const shouldChooseAPlanForActivationSelector = (state: RootState) =>
  subscriptionsSelector(state).some(line => hasOptions(line) || line.status !== 'CREATED');

export const shouldShowPendingOrderPanelSelector = (state: RootState) =>
  subscriptionsToActivateWithPlanSelector(state).length > 0;

/**
 * Searches the table directly, so the customer's ranks play no part.
 */
export const lastPendingSubscriptionSelector = (state: RootState) =>
  Object.values(entitiesSelector(state)).find(({ status }) => status === 'CREATED') ?? null;

/**
 * The key must match the one that `fetchAllSubscriptionsSaga` passes to `whileLoading`.
 * `checkLeftOrdersSaga` relies on this to avoid asking for a second load during a running one.
 */
export const isFetchingSelector = (state: RootState) => isLoadingSelector(state, 'fetchAllSubscriptions');

/** This stays true even after a later load has succeeded. */
export const hasErrorSelector = (state: RootState) => hasErrorUnder(state, 'fetchAllSubscriptions');
