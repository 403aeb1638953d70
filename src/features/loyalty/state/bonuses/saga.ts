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

/** Runs the work and shows a failure as a toast. The result says whether it failed, so that the caller can stop. */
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
  // The two reads have their own loading keys, as the checkout waits for the eligible bonuses only.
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
  // `onLatest` drops a late answer for an earlier choice: the customer must see, and the order must include, the
  // bonuses of the latest one.
  yield* onLatest(fetchMandatoryBonuses, fetchMandatoryBonusesSaga);
  yield* onLatest(fetchEligibleMandatoryBonuses, fetchMandatoryBonusesSaga);
  yield* onEvery(checkSubscriptionBonuses, checkMandatoryBonusesSaga);
}
