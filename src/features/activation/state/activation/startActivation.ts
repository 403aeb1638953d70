import { createAction } from '@reduxjs/toolkit';
import { put, select } from 'typed-redux-saga';

import { hasIdentificationSelector } from '@/features/account/state';
import { selectSubscription } from '@/features/dashboard/state';
import {
  deliveryResourcesSelector,
  forgetActivation,
  setNextActionSwapSim,
  type NextAction,
} from '@/features/lines/state';
import type { FormattedSubscription } from '@/platform';
import type { RouteName } from '@/services/navigation';
import type { AppThunk, RootState } from '@/services/store';

import { openActivationPage } from './router';

/** A replacement is a SIM card that was ordered for a line. A swap may move the line to an eSIM too. */
export type ActivationPurpose =
  | Readonly<{ purpose: 'orderedLine'; line: FormattedSubscription }>
  | Readonly<{ purpose: 'newLine' | 'replacement' | 'swap'; line?: undefined }>;

/** For whoever starts over. */
interface Earlier {
  /** The activation before this one was of a SIM card, so the customer holds one. */
  readonly hasCard?: boolean;
}

const NEXT_ACTIONS: Record<ActivationPurpose['purpose'], NextAction> = {
  newLine: 'selectSubscription',
  orderedLine: 'activeSelectedPlan',
  replacement: 'swapSim',
  swap: 'swapSim',
};

/** The introduction leads to an eSIM alone, so it is only for a customer who can't have a SIM card yet. */
function firstPageOf(state: RootState, purpose: ActivationPurpose['purpose'], { hasCard }: Earlier): RouteName {
  if (purpose === 'replacement') return 'simCardScan';
  const mayHaveCard =
    hasCard ||
    purpose !== 'newLine' ||
    hasIdentificationSelector(state) ||
    deliveryResourcesSelector(state).some(({ status }) => status === 'delivered');
  return mayHaveCard ? 'selectSimType' : 'requiredToActivateSim';
}

const tellingActions = ({ purpose, line }: ActivationPurpose) => [
  setNextActionSwapSim(NEXT_ACTIONS[purpose]),
  ...(line ? [selectSubscription(line)] : []),
];

/** For a customer who tells only after the SIM step. Everybody else goes through `startActivation`. */
export const setActivationPurpose =
  (told: ActivationPurpose): AppThunk =>
  dispatch =>
    tellingActions(told).forEach(dispatch);

/**
 * The one way into an activation: says what the SIM is for, and opens the first page. A link opens its page by itself.
 * It dispatches `forgetActivation`, and the SIM step asks for the rest.
 */
export const startActivation = createAction('START_ACTIVATION', (told: ActivationPurpose, earlier: Earlier = {}) => ({
  payload: { told, earlier },
}));

export function* startActivationSaga({ payload: { told, earlier } }: ReturnType<typeof startActivation>) {
  yield* put(forgetActivation());
  for (const action of tellingActions(told)) yield* put(action);
  openActivationPage(yield* select(firstPageOf, told.purpose, earlier));
}
