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

/** The activation is for a new line. A load that the dashboard has begun would make an old one current again. */
export function* leaveCurrentLine() {
  if (yield* select(isLoadingSelector, 'fetchAllSubscriptions'))
    yield* take([fetchAllSuccess.type, fetchAllFailure.type]);
  yield* put(selectSubscription(null));
}

/** Starts the offer from the current line. It fails where that can't be done, or an older offer would be ordered. */
export function* seedOffer() {
  const line = yield* select(currentSubscriptionSelector);
  yield* put(setLineToActivate());
  // It may be that of another line, or of an earlier port-in.
  yield* put(clearChosenPhoneNumber());
  const failure = yield* initNewOfferWithSelectedSubscription();
  if (failure) throw failure.error;
  yield* put(setLineToActivate(line?.ouid ?? null));
}

export function* confirmSubscriptionSelectionDuringActivateSaga() {
  yield* whileLoading('confirmSubscriptionSelectionDuringActivate', function* () {
    yield* seedOffer();
    yield* goToNextActivationPageSaga({ replaceRoute: true });
  });
}

const waitingLinesSelector = (state: RootState) => subscriptionsToActivateWithPlanSelector(state, false);

/** The choice of an ordered line outlasts an activation that was given up, and another line may be current by now. */
function isOrderedLineChosen(state: RootState) {
  const current = currentSubscriptionSelector(state);
  return (
    nextActionAfterSwapSIM(state) === 'activeSelectedPlan' &&
    waitingLinesSelector(state).some(({ ouid }) => ouid === current?.ouid)
  );
}

/** After a link nobody has asked whether the SIM is for a line that waits for it, and a chosen line may be lost. */
function* isLineStillToTell() {
  const nextAction = yield* select(nextActionAfterSwapSIM);
  const isTold = nextAction === 'selectSubscription' || nextAction === 'swapSim';
  if (isTold || !(yield* select(isLoggedInSelector))) return false;
  const areKnown = (yield* select(areSubscriptionsKnownSelector)) || (yield* call(reloadSubscriptions));
  // Taken for none, an ordered line would stay without its SIM.
  if (!areKnown) throw new Error('The lines could not be read');
  return (yield* select(waitingLinesSelector)).length > 0;
}

/** Goes on with the SIM that is held, by what the customer has said it is for. */
export function* confirmSubscriptionDuringActivateSaga() {
  yield* whileLoading('confirmSubscriptionSelectionDuringActivate', function* () {
    if (!(yield* select(isOrderedLineChosen))) {
      yield* leaveCurrentLine();
      if (yield* isLineStillToTell()) return openActivationPage('selectSubscriptionToActivatePage');
    }
    yield* seedOffer();
    yield* goToNextActivationPageSaga({ choosePlanFirst: true });
  });
}
