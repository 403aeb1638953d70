import { call, put, select } from 'typed-redux-saga';

import {
  currentSubscriptionSelector,
  currentSubscriptionValiditySelector,
  isLineOFFSelector,
} from '@/features/dashboard/state';
import { setPromotion } from '@/features/loyalty/state';
import { velmora, type CatalogPlan } from '@/platform';
import { navigate, openAnew, untilPageIsLeft } from '@/services/navigation';
import { onEvery, onLatest, whileLoading } from '@/services/store';

import { sumOfPrices } from '../bill';
import { fetchAllPlansSaga, fetchAvailableOptionsSaga } from '../catalog/saga';
import { planSelector } from '../catalog/selectors';
import { isUpfrontPayment } from '../options';
import { initNewOffer, offerCurrentPlan, setNewOffer, type InitialOffer, type NewOffer } from './actions';

function offerFrom(initial: InitialOffer, basePlan?: CatalogPlan): NewOffer {
  const plan = initial.plan ?? basePlan ?? null;
  const given = initial.options ?? [];
  // A line that is paid ahead lists that payment among its options. Leave it out: the order adds it for the validity.
  const options = given.filter(option => !isUpfrontPayment(option));
  const price = options.length > 0 ? sumOfPrices([plan, ...options]) : initial.price;
  return { plan, options, price: price ?? plan?.price ?? 0, validity: initial.validity ?? null };
}

function* initNewOfferSaga({ payload: { initialOffer, noNavigation } }: ReturnType<typeof initNewOffer>) {
  yield* whileLoading('initNewOffer', function* () {
    // A voucher that the customer entered on another page must not be spent on this offer.
    yield* put(setPromotion(null));
    yield* put(setNewOffer(offerFrom(initialOffer ?? {}, yield* select(planSelector))));
    if (noNavigation) return;

    const planPicker = (yield* select(isLineOFFSelector)) ? 'selectPlanModeOff' : 'selectPlan';
    navigate(initialOffer ? 'recommendedPlanDuringChangePlan' : planPicker);
  });
}

/**
 * Loads the plans and options, and starts an offer. If the plans can't be read, the offer stays as it was and the
 * caller gets the error.
 */
export function* initStateWithOffer(offer?: InitialOffer | null) {
  const failure = yield* call(fetchAllPlansSaga);
  if (failure) return failure;
  yield* call(initNewOfferSaga, initNewOffer(offer, true));
  yield* call(fetchAvailableOptionsSaga);
  return undefined;
}

function* readCatalog() {
  return yield* call([velmora, 'getCatalog']);
}

function* offerCurrentPlanSaga() {
  const line = yield* select(currentSubscriptionSelector);
  const isPaidAhead = (yield* select(currentSubscriptionValiditySelector)) !== null;
  const discount = isPaidAhead ? line?.products.find(({ name }) => name.includes('UPFRONT_DISCOUNT')) : undefined;
  const catalog = discount && (yield* whileLoading('initNewOffer', readCatalog));
  const validity = catalog?.BONUS?.find(({ name }) => name === discount?.name);

  const offer = { plan: line?.plan, options: line?.options, validity };
  yield* call(initNewOfferSaga, initNewOffer(offer, true));
  openAnew('changePlanConfirmation');
}

export function* newOfferSaga() {
  yield* onLatest(offerCurrentPlan, () => untilPageIsLeft(offerCurrentPlanSaga));
  yield* onEvery(initNewOffer, initNewOfferSaga);
}
