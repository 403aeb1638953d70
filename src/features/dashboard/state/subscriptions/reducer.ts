import type { Action } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';

import type { FormattedSubscription } from '@/platform';

import { fetchAllSuccess, updatePhoneLineSuccess, type SubscriptionTable } from './actions';

interface SubscriptionsState {
  readonly entities: SubscriptionTable;
  /** True once a load has succeeded. Before that, an empty table doesn't mean that the customer has no line. */
  readonly isKnown?: boolean;
}

/** Keeps the objects of unchanged lines, so that a reload of the same data redraws nothing. */
function withLines(state: SubscriptionsState, lines: readonly FormattedSubscription[]): SubscriptionsState {
  const entities = Object.fromEntries(
    lines.map(line => {
      const known = state.entities[line.ouid];
      return [line.ouid, known && JSON.stringify(known) === JSON.stringify(line) ? known : line];
    }),
  );
  return shallowEqual(entities, state.entities) ? state : { ...state, entities };
}

export function subscriptionsReducer(state: SubscriptionsState = { entities: {} }, action: Action): SubscriptionsState {
  if (fetchAllSuccess.match(action)) {
    const known = state.isKnown ? state : { ...state, isKnown: true };
    return withLines(known, Object.values(action.meta.entities.subscriptions ?? {}));
  }

  if (updatePhoneLineSuccess.match(action)) {
    const renamed = Object.values(state.entities).map(subscription => {
      const { line } = subscription;
      const edited = action.phoneLinesEditing.find(({ number }) => number && number === line.number);
      return { ...subscription, line: { ...line, alias: edited?.alias ?? line.alias } };
    });
    return withLines(state, renamed);
  }
  return state;
}
