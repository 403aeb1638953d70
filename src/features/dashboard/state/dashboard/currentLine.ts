import type { Action } from '@reduxjs/toolkit';

import { setCurrentSubscription } from '@/features/plans/state';
import type { Ouid } from '@/platform';

import { fetchAllSuccess } from '../subscriptions/actions';
import { selectSubscription } from './actions';

/** A chosen line that has vanished isn't replaced at once: the load after that picks the first. */
export function chosenLineAfter(chosen: Ouid | null, action: Action): Ouid | null {
  if (selectSubscription.match(action)) return action.payload.subscription?.ouid ?? null;
  if (!fetchAllSuccess.match(action)) return chosen;

  const { result } = action.payload;
  if (chosen === null) return result[0] ?? null;
  return result.includes(chosen) ? chosen : null;
}

export const currentLineAfter = (current: Ouid | null, action: Action): Ouid | null =>
  setCurrentSubscription.match(action) ? action.subscription.ouid : chosenLineAfter(current, action);

export interface OfOneLine {
  /** The line that the record describes. */
  readonly subscriptionOuid: Ouid | null;
}

/** For a slice that describes the current line: it is emptied by the very action that makes another line current. */
export function forCurrentLine<State extends OfOneLine>(state: State, action: Action, empty: State): State {
  const subscriptionOuid = currentLineAfter(state.subscriptionOuid, action);
  return subscriptionOuid === state.subscriptionOuid ? state : { ...empty, subscriptionOuid };
}
