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

/** For a customer who starts over. */
interface Earlier {
  /** The earlier activation used a SIM card, so the customer has one. */
  readonly hasCard?: boolean;
}

const NEXT_ACTIONS: Record<ActivationPurpose['purpose'], NextAction> = {
  newLine: 'selectSubscription',
  orderedLine: 'activeSelectedPlan',
  replacement: 'swapSim',
  swap: 'swapSim',
};

/** The introduction leads only to an eSIM, so a customer who may have a SIM card skips it. */
function firstPageOf(state: RootState, purpose: ActivationPurpose['purpose'], { hasCard }: Earlier): RouteName {
  if (purpose === 'replacement') return 'simCardScan';
  const mayHaveCard =
    hasCard ||
    purpose !== 'newLine' ||
    hasIdentificationSelector(state) ||
    deliveryResourcesSelector(state).some(({ status }) => status === 'delivered');
  return mayHaveCard ? 'selectSimType' : 'requiredToActivateSim';
}

const purposeActions = ({ purpose, line }: ActivationPurpose) => [
  setNextActionSwapSim(NEXT_ACTIONS[purpose]),
  ...(line ? [selectSubscription(line)] : []),
];

/** For a customer who says only after the SIM step what the SIM is for. In all other cases, use `startActivation`. */
export const setActivationPurpose =
  (activation: ActivationPurpose): AppThunk =>
  dispatch =>
    purposeActions(activation).forEach(dispatch);

/**
 * Starts an activation: forgets the earlier one, stores what the SIM is for, and opens the first page. Only a link
 * opens its page without this action. It dispatches `forgetActivation`, and the SIM step asks what the SIM is for.
 */
export const startActivation = createAction(
  'START_ACTIVATION',
  (activation: ActivationPurpose, earlier: Earlier = {}) => ({
    payload: { activation, earlier },
  }),
);

export function* startActivationSaga({ payload: { activation, earlier } }: ReturnType<typeof startActivation>) {
  yield* put(forgetActivation());
  for (const action of purposeActions(activation)) yield* put(action);
  openActivationPage(yield* select(firstPageOf, activation.purpose, earlier));
}
