import { put, select } from 'typed-redux-saga';

import { isLineOFFSelector } from '@/features/dashboard/state';
import { navigate } from '@/services/navigation';
import { onEvery, whileLoading } from '@/services/store';

import { initNewOffer, setNewOffer } from './actions';

export function* initNewOfferSaga({ payload: { initialOffer, noNavigation } }: ReturnType<typeof initNewOffer>) {
  yield* whileLoading('initNewOffer', function* () {
    const { plan = null, options = [], price = 0, validity = null } = initialOffer ?? {};
    yield* put(setNewOffer({ plan, options, price, validity }));
    if (noNavigation) return;

    const planPicker = (yield* select(isLineOFFSelector)) ? 'selectPlanModeOff' : 'selectPlan';
    navigate(initialOffer ? 'recommendedPlanDuringChangePlan' : planPicker);
  });
}

export function* newOfferSaga() {
  yield* onEvery(initNewOffer, initNewOfferSaga);
}
