import type { Effect } from 'redux-saga/effects';
import { call, put } from 'typed-redux-saga';

import { velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import type { OperationKey } from '@/services/loadingStatus';
import { onEvery, onLatest, whileReading } from '@/services/store';

import {
  checkSubscriptionBonuses,
  fetchActivationBonus,
  fetchEligibleMandatoryBonuses,
  fetchMandatoryBonuses,
  fetchReferralBonuses,
  setActivationBonus,
  setEligibleMandatoryBonuses,
  setGodchildBonus,
  setMandatoryBonuses,
  setReferralBonuses,
  setSubscriptionBonuses,
} from './actions';

/** Shows a failure of the work and tells the caller of it, who need say nothing more. */
export function* attempt(key: OperationKey, work: () => Generator<Effect, void>) {
  try {
    yield* whileReading(key, work);
    return { error: false };
  } catch (error) {
    HandleErrorService.showToastError(error);
    return { error: true };
  }
}

export function* fetchReferralBonusesSaga() {
  return yield* attempt('fetchReferralBonuses', function* () {
    yield* put(setReferralBonuses(yield* call([velmora, 'getReferralBonuses'])));
    yield* put(setGodchildBonus(yield* call([velmora, 'getGodchildBonus'])));
  });
}

export function* fetchActivationBonusSaga() {
  return yield* attempt('fetchActivationBonus', function* () {
    yield* put(setActivationBonus(yield* call([velmora, 'getActivationBonus'])));
  });
}

function* fetchMandatoryBonusesSaga({
  payload: { ouids, checkEligibility },
}: ReturnType<typeof fetchMandatoryBonuses | typeof fetchEligibleMandatoryBonuses>) {
  // The checkout waits for its own read, whose key no other may clear.
  return yield* attempt(checkEligibility ? 'fetchEligibleBonuses' : 'fetchMandatoryBonuses', function* () {
    const bonuses = yield* call([velmora, 'getMandatoryBonuses'], ouids);
    yield* put(checkEligibility ? setEligibleMandatoryBonuses(bonuses) : setMandatoryBonuses(bonuses));
  });
}

function* checkMandatoryBonusesSaga({ payload: { ouids } }: ReturnType<typeof checkSubscriptionBonuses>) {
  return yield* attempt('fetchMandatoryBonuses', function* () {
    yield* put(setSubscriptionBonuses(yield* call([velmora, 'getMandatoryBonuses'], ouids)));
  });
}

export function* bonusesSaga() {
  yield* onEvery(fetchReferralBonuses, fetchReferralBonusesSaga);
  yield* onEvery(fetchActivationBonus, fetchActivationBonusSaga);
  // A late answer for an earlier choice must not be stored: these are promised, and the next go into the order.
  yield* onLatest(fetchMandatoryBonuses, fetchMandatoryBonusesSaga);
  yield* onLatest(fetchEligibleMandatoryBonuses, fetchMandatoryBonusesSaga);
  yield* onEvery(checkSubscriptionBonuses, checkMandatoryBonusesSaga);
}
