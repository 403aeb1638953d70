import { call, put, select, take } from 'typed-redux-saga';

import { isLoggedInSelector } from '@/features/account/state';
import {
  areSubscriptionsKnownSelector,
  currentSubscriptionSelector,
  fetchAllFailure,
  fetchAllSuccess,
  reloadSubscriptions,
  selectSubscription,
  subscriptionsToActivateWithPlanSelector,
} from '@/features/dashboard/state';
import { nextActionAfterSwapSIM, setLineToActivate } from '@/features/lines/state';
import { clearChosenPhoneNumber } from '@/features/ordering/state';
import { isLoadingSelector } from '@/services/loadingStatus';
import { whileLoading, type RootState } from '@/services/store';

import { initNewOfferWithSelectedSubscription } from './orderedOffer';
import { goToNextActivationPageSaga, openActivationPage } from './router';

/** Deselects the current line, as the activation is for a new one. A running load would select an old line again. */
export function* deselectCurrentLine() {
  if (yield* select(isLoadingSelector, 'fetchAllSubscriptions'))
    yield* take([fetchAllSuccess.type, fetchAllFailure.type]);
  yield* put(selectSubscription(null));
}

/** Prepares the offer from the current line. Throws if that fails, or the customer would order an older offer. */
export function* prepareOffer() {
  const line = yield* select(currentSubscriptionSelector);
  yield* put(setLineToActivate('none'));
  // The chosen number may belong to another line or to an earlier port-in.
  yield* put(clearChosenPhoneNumber());
  const failure = yield* initNewOfferWithSelectedSubscription();
  if (failure) throw failure.error;
  yield* put(setLineToActivate(line ? { ouid: line.ouid } : 'newLine'));
}

export function* confirmSubscriptionSelectionDuringActivateSaga() {
  yield* whileLoading('confirmSubscriptionSelectionDuringActivate', function* () {
    yield* prepareOffer();
    yield* goToNextActivationPageSaga({ replaceRoute: true });
  });
}

const orderedLinesSelector = (state: RootState) => subscriptionsToActivateWithPlanSelector(state, false);

/** The choice of an ordered line may be left from an abandoned activation, so this also checks the current line. */
function isOrderedLineChosen(state: RootState) {
  const current = currentSubscriptionSelector(state);
  return (
    nextActionAfterSwapSIM(state) === 'activeSelectedPlan' &&
    orderedLinesSelector(state).some(({ ouid }) => ouid === current?.ouid)
  );
}

/** Whether to ask which line the SIM is for: a link doesn't ask, and an earlier choice may be lost. */
function* mustAskForLine() {
  const nextAction = yield* select(nextActionAfterSwapSIM);
  const isKnown = nextAction === 'selectSubscription' || nextAction === 'swapSim';
  if (isKnown || !(yield* select(isLoggedInSelector))) return false;
  const areKnown = (yield* select(areSubscriptionsKnownSelector)) || (yield* call(reloadSubscriptions));
  // Don't go on as if there were no ordered line: it would stay without its SIM.
  if (!areKnown) throw new Error('The lines could not be read');
  return (yield* select(orderedLinesSelector)).length > 0;
}

/** Runs after the SIM step. Opens the next page, or first asks which line the SIM is for. */
export function* confirmSubscriptionDuringActivateSaga() {
  yield* whileLoading('confirmSubscriptionSelectionDuringActivate', function* () {
    if (!(yield* select(isOrderedLineChosen))) {
      yield* deselectCurrentLine();
      if (yield* mustAskForLine()) return openActivationPage('selectSubscriptionToActivatePage');
    }
    yield* prepareOffer();
    yield* goToNextActivationPageSaga({ choosePlanFirst: true });
  });
}
