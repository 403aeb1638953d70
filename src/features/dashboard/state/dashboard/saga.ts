import type { Effect } from 'redux-saga/effects';
import { all, call, put, select } from 'typed-redux-saga';

import { platform } from '@/config/platform';
import { fetchCustomerSaga } from '@/features/account/state';
import {
  DASHBOARD_CACHE_DURATION,
  platformNow,
  responseCache,
  velmora,
  velmoraApi,
  type FormattedSubscription,
} from '@/platform';
import { HandleErrorService, statusOf } from '@/services/errors';
import { isLoadingSelector } from '@/services/loadingStatus';
import { onEvery, whileLoading } from '@/services/store';

import { fetchPhoneLinesSuccess } from '../subscriptions/actions';
import { isSubscriptionVisible } from '../subscriptions/predicates';
import { reloadSubscriptions } from '../subscriptions/saga';
import { phoneLinesSelector } from '../subscriptions/selectors';
import { clearUsages, fetchUsages } from '../usage/actions';
import {
  ackCny,
  fetchDashboardContentData,
  fetchDashboardData,
  fetchNextPlan,
  getAllOptions,
  getAllOptionsSuccess,
  saveAsFirstSubscription,
  selectSubscription,
  setCurrentSubscription,
  setHasRefreshedAtLeastOnce,
} from './actions';
import { fetchDashboardContentDataSaga } from './contentSaga';
import { currentSubscriptionSelector } from './currentLineSelectors';

/** Whether the renewal is so recent that the cache may still hold answers from before it. */
const hasJustRenewed = (renewal: number | undefined, now: number) =>
  renewal !== undefined && renewal <= now && now <= renewal + DASHBOARD_CACHE_DURATION * 1000;

/** Reads the lines again if the current one has just renewed, as the cached line, plan and usage may be older. */
function* readRenewedLine() {
  const line = yield* select(currentSubscriptionSelector);
  if (!hasJustRenewed(line?.nextRenewalDate, platformNow())) return;
  responseCache.invalidate();
  yield* call(reloadSubscriptions);
}

export type Read = () => Generator<Effect, unknown>;

/** Shows the error of a read that throws, so that the other reads go on. */
function* tryToRead(read: Read) {
  try {
    yield* call(read);
  } catch (error) {
    HandleErrorService.showToastError(error);
  }
}

export function* fetchDashboardDataSaga(phoneReads: readonly Read[] = []) {
  yield* whileLoading('dashboard', function* () {
    const reads: readonly Read[] = [fetchCustomerSaga, reloadSubscriptions, ...(platform.isPhone ? phoneReads : [])];
    yield* all(reads.map(read => call(tryToRead, read)));

    yield* readRenewedLine();

    const current = yield* select(currentSubscriptionSelector);
    // A list that is being saved is newer than the lines just read.
    if (!(yield* select(isLoadingSelector, 'updatePhoneLines'))) {
      yield* put(fetchPhoneLinesSuccess(yield* select(phoneLinesSelector)));
    }
    yield* put(selectSubscription(current, true));
  });
  yield* put(setHasRefreshedAtLeastOnce());
}

/** Makes the line current, and reads its next plan and its usage. */
export function* readCurrentLine(line: FormattedSubscription) {
  const { number } = line.line;
  yield* put(setCurrentSubscription(line));
  yield* put(fetchNextPlan(line));
  yield* put(isSubscriptionVisible(line) && number ? fetchUsages(number) : clearUsages());
}

function* selectSubscriptionSaga({ payload }: ReturnType<typeof selectSubscription>) {
  const { subscription, skipSavingAsFirstSubscription } = payload;
  if (!subscription) return;

  yield* readCurrentLine(subscription);
  if (!skipSavingAsFirstSubscription) yield* put(saveAsFirstSubscription(subscription));
}

export function* getAllOption() {
  yield* whileLoading('getAllOption', function* () {
    try {
      yield* put(getAllOptionsSuccess(yield* call([velmora, 'getCatalog'])));
    } catch (error) {
      if (statusOf(error)) HandleErrorService.showToastError(error);
    }
  });
}

function* ackCnyPreference() {
  try {
    const preference = yield* call([velmoraApi, 'fetchCustomerPreference']);
    if (!preference) return;
    const characteristics = { ...preference.characteristics, ackCny2026: true };
    yield* call([velmora, 'updateCustomerPreference'], { ...preference, characteristics });
  } catch (error) {
    // The customer will only see the promotion once more.
    console.info('The acknowledgement of the promotion was not stored', error);
  }
}

export function* dashboardDataSaga(phoneReads: readonly Read[]) {
  yield* onEvery(fetchDashboardData, () => fetchDashboardDataSaga(phoneReads));
  yield* onEvery(fetchDashboardContentData, fetchDashboardContentDataSaga);
  yield* onEvery(selectSubscription, selectSubscriptionSaga);
  yield* onEvery(getAllOptions, getAllOption);
  yield* onEvery(ackCny, ackCnyPreference);
}
