import { put, select, take } from 'typed-redux-saga';

import {
  currentSubscriptionSelector,
  fetchAllFailure,
  fetchAllSuccess,
  selectSubscription,
  subscriptionsToActivateWithPlanSelector,
} from '@/features/dashboard/state';
import { nextActionAfterSwapSIM } from '@/features/lines/state';
import { clearChosenPhoneNumber } from '@/features/ordering/state';
import { initNewOfferWithSelectedSubscription } from '@/features/plans/state';
import { isLoadingSelector } from '@/services/loadingStatus';
import { whileLoading, type RootState } from '@/services/store';

import { setLineToActivate } from '../simCardScan/actions';
import { goToNextActivationPageSaga } from './router';

/** The activation is for a new line. A load that the dashboard has begun would make an old one current again. */
export function* leaveCurrentLine() {
  if (yield* select(isLoadingSelector, 'fetchAllSubscriptions'))
    yield* take([fetchAllSuccess.type, fetchAllFailure.type]);
  yield* put(selectSubscription(null));
  // It may be that of an ordered line, or of an earlier port-in.
  yield* put(clearChosenPhoneNumber());
}

/** Starts the offer from the current line. It fails where that can't be done, or an older offer would be ordered. */
export function* seedOffer() {
  const line = yield* select(currentSubscriptionSelector);
  yield* put(setLineToActivate());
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

/** The choice of an ordered line outlasts an activation that was given up, and another line may be current by now. */
function isOrderedLineChosen(state: RootState) {
  const current = currentSubscriptionSelector(state);
  return (
    nextActionAfterSwapSIM(state) === 'activeSelectedPlan' &&
    subscriptionsToActivateWithPlanSelector(state).some(({ ouid }) => ouid === current?.ouid)
  );
}

/** Goes on with the SIM that is held, by what the customer has said it is for. */
export function* confirmSubscriptionDuringActivateSaga() {
  const nextAction = yield* select(nextActionAfterSwapSIM);
  if (!(yield* select(isOrderedLineChosen))) yield* leaveCurrentLine();

  if (nextAction === 'activeSelectedPlan' || nextAction === 'selectSubscription') {
    yield* confirmSubscriptionSelectionDuringActivateSaga();
  } else {
    yield* seedOffer();
    yield* goToNextActivationPageSaga({ choosePlanFirst: true });
  }
}
