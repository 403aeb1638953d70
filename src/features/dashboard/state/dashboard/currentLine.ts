import type { Action } from '@reduxjs/toolkit';

import type { Ouid } from '@/platform';

import { fetchAllSuccess, type SubscriptionTable } from '../subscriptions/actions';
import { hasSubscriptionEnded, isSubscriptionActive, isSubscriptionSuspended } from '../subscriptions/predicates';
import { selectSubscription, setCurrentSubscription } from './actions';

/** Returns another line if this one has ended. The platform still lists an ended line, maybe as the first. */
function unlessEnded(ouid: Ouid, order: readonly Ouid[], table: SubscriptionTable = {}) {
  const lines = order.flatMap(each => table[each] ?? []).filter(line => !hasSubscriptionEnded(line));
  if (lines.some(line => line.ouid === ouid)) return ouid;
  return (lines.find(isSubscriptionActive) ?? lines.find(isSubscriptionSuspended) ?? lines[0])?.ouid ?? null;
}

/**
 * Returns the line that is chosen after the action. If the chosen line is no longer listed, no line is chosen until the
 * next load, which picks the first.
 */
export function chosenLineAfter(chosen: Ouid | null, action: Action): Ouid | null {
  if (selectSubscription.match(action)) return action.payload.subscription?.ouid ?? null;
  if (!fetchAllSuccess.match(action)) return chosen;

  const { result } = action.payload;
  const ouid = chosen ?? (action.meta.keepsNoLine ? undefined : result[0]);
  if (ouid === undefined || !result.includes(ouid)) return null;
  return unlessEnded(ouid, result, action.meta.entities.subscriptions);
}

export const currentLineAfter = (current: Ouid | null, action: Action): Ouid | null =>
  setCurrentSubscription.match(action) ? action.subscription.ouid : chosenLineAfter(current, action);

export interface OfOneLine {
  /** The line that the record describes. */
  readonly subscriptionOuid: Ouid | null;
}

/** For a slice that describes the current line. Empties it with the same action that makes another line current. */
export function forCurrentLine<State extends OfOneLine>(state: State, action: Action, empty: State): State {
  const subscriptionOuid = currentLineAfter(state.subscriptionOuid, action);
  return subscriptionOuid === state.subscriptionOuid ? state : { ...empty, subscriptionOuid };
}
