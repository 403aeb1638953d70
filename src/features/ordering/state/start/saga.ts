import { put, select } from 'typed-redux-saga';

import { isLoggedInSelector } from '@/features/account/state';
import { initStateWithOffer } from '@/features/plans/state';
import { navigate, untilPageIsLeft } from '@/services/navigation';
import { whileLoading, type RootState } from '@/services/store';

import { initializeSignUp } from '../actions';
import { setSignUpIsLoggedIn } from '../order/actions';
import { nextOrderPageSelector } from '../order/steps';
import { clearChosenPhoneNumber } from '../phoneNumber/actions';

/** Prepares a SIM order with the base plan, and opens the page that the action names, if it names one. */
export function* initializeSignUpSaga({ payload: { routeName } }: ReturnType<typeof initializeSignUp>) {
  yield* whileLoading('initSignUp', function* () {
    yield* put(setSignUpIsLoggedIn(yield* select(isLoggedInSelector)));
    const failure = yield* initStateWithOffer();
    if (failure) throw failure.error;
    if (routeName) navigate('signUp', { screen: routeName, params: { cannotGoBack: true } });
  });
}

export function* initSimReplacementSaga() {
  yield* whileLoading('lineSelector', function* () {
    yield* put(clearChosenPhoneNumber());
    const firstPage = yield* select((state: RootState) => nextOrderPageSelector(state));
    // Calls the worker directly. Dispatching `initializeSignUp` would reset `isOrderingReplacementSim`.
    yield* untilPageIsLeft(() => initializeSignUpSaga(initializeSignUp(firstPage)));
  });
}
