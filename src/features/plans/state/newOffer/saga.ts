import { call, put, select } from 'typed-redux-saga';

import { currentSubscriptionSelector, isLineOFFSelector } from '@/features/dashboard/state';
import { nextActionAfterSwapSIM } from '@/features/lines/state';
import { setGodfatherExternalId, setPromotion } from '@/features/loyalty/state';
import { setKeptPhoneNumber, setPickedPhoneNumber } from '@/features/ordering/state';
import { velmora, type FormattedSubscription } from '@/platform';
import { navigate } from '@/services/navigation';
import { onEvery, whileLoading } from '@/services/store';

import { fetchAllPlansSaga, fetchAvailableOptionsSaga } from '../catalog/saga';
import { planSelector } from '../catalog/selectors';
import { isUpfrontPayment } from '../options';
import { initNewOffer, setNewOffer, type InitialOffer } from './actions';

export function* initNewOfferSaga({ payload: { initialOffer, noNavigation } }: ReturnType<typeof initNewOffer>) {
  yield* whileLoading('initNewOffer', function* () {
    const basePlan = yield* select(planSelector);
    yield* put(
      setNewOffer({
        plan: initialOffer?.plan ?? basePlan ?? null,
        // A line that is paid ahead holds that payment as an option. An order gets it from the validity alone.
        options: initialOffer?.options?.filter(option => !isUpfrontPayment(option)) ?? [],
        price: initialOffer?.price ?? basePlan?.price ?? 0,
        validity: initialOffer?.validity ?? null,
      }),
    );
    if (noNavigation) return;

    const planPicker = (yield* select(isLineOFFSelector)) ? 'selectPlanModeOff' : 'selectPlan';
    navigate(initialOffer ? 'recommendedPlanDuringChangePlan' : planPicker);
  });
}

/** Loads what an offer is made of, and starts one. Without the plans nothing changes, and the caller gets the error. */
export function* initStateWithOffer(offer?: InitialOffer | null) {
  const failure = yield* call(fetchAllPlansSaga);
  if (failure) return failure;
  yield* call(initNewOfferSaga, initNewOffer(offer, true));
  yield* call(fetchAvailableOptionsSaga);
  return undefined;
}

function* restorePromotion(code: string) {
  try {
    yield* put(setPromotion(yield* call([velmora, 'getPromoCode'], code)));
  } catch {
    // A code that has run out meanwhile doesn't hold the activation up.
  }
}

/** The catalogue's discount for as many days as the line was paid ahead. */
export function* upfrontValidityOf({ products }: FormattedSubscription) {
  const days = products.map(({ characteristics }) => characteristics?.UPFRONT_DURATION).find(Boolean);
  if (!days) return null;
  const { BONUS = [] } = yield* call([velmora, 'getCatalog']);
  return BONUS.find(({ name }) => name.includes('UPFRONT_DISCOUNT') && name.includes(days)) ?? null;
}

/** Takes up an activation with what was chosen when the current line was ordered. */
export function* initNewOfferWithSelectedSubscription() {
  const subscription = yield* select(currentSubscriptionSelector);
  if (!subscription) {
    const nextAction = yield* select(nextActionAfterSwapSIM);
    if (nextAction === 'activeSelectedPlan' || nextAction === 'selectSubscription') {
      yield* put(setGodfatherExternalId(null));
    }
    return yield* initStateWithOffer({ options: [], price: 0 });
  }

  const { portability, line, godfatherExternalId, promo, options, price } = subscription;
  if (portability) yield* put(setKeptPhoneNumber(portability.characteristics.MSISDN ?? ''));
  else if (line.resourceOuid) yield* put(setPickedPhoneNumber(line.resourceOuid, line.number ?? undefined));
  if (godfatherExternalId) yield* put(setGodfatherExternalId(godfatherExternalId));
  if (promo?.code) yield* call(restorePromotion, promo.code);

  const validity = yield* call(upfrontValidityOf, subscription);
  return yield* initStateWithOffer({ options, price, validity });
}

export function* newOfferSaga() {
  yield* onEvery(initNewOffer, initNewOfferSaga);
}
