import { createAction } from '@reduxjs/toolkit';

import type { FormattedSubscription, Ouid, SubscriptionLine } from '@/platform';
import { ActionTypes, createFlatAction } from '@/services/store';

export type SubscriptionTable = Readonly<Record<Ouid, FormattedSubscription>>;

interface NormalisedSubscriptions {
  readonly entities: { readonly subscriptions?: SubscriptionTable };
  /** In the platform's order: the line that the customer chose last comes first. */
  readonly result: readonly Ouid[];
}

export const normaliseSubscriptions = (list: readonly FormattedSubscription[]): NormalisedSubscriptions => ({
  entities: list.length > 0 ? { subscriptions: Object.fromEntries(list.map(line => [line.ouid, line])) } : {},
  result: list.map(({ ouid }) => ouid),
});

export const fetchAll = createAction('SUBSCRIPTION_FETCH_ALL');

/** If no line is current, the first one becomes current, unless `keepsNoLine` is set. */
export const fetchAllSuccess = createAction(
  'SUBSCRIPTION_FETCH_ALL_SUCCESS',
  ({ entities, result }: NormalisedSubscriptions, keepsNoLine?: boolean) => ({
    payload: { result },
    meta: { entities, keepsNoLine },
  }),
);

export const fetchAllFailure = createAction('SUBSCRIPTION_FETCH_ALL_FAILURE', (error: unknown) => ({
  payload: error,
  error: true,
}));

/** The active lines, in the order in which the customer last saved them. */
export const fetchPhoneLinesSuccess = createFlatAction(
  ActionTypes.FETCH_PHONE_LINES_SUCCESS,
  (phoneLines: readonly SubscriptionLine[]) => ({ phoneLines }),
);

/** The platform has accepted these names and this order. */
export const updatePhoneLineSuccess = createFlatAction(
  ActionTypes.UPDATE_PHONE_LINE_SUCCESS,
  (phoneLinesEditing: readonly SubscriptionLine[]) => ({ phoneLinesEditing }),
);
