import type { Action } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';

import { currentSubscriptionSelector } from '@/features/dashboard/state';
import { loyaltyCurrentSubscriptionSelector } from '@/features/loyalty/state';
import { velmora, type AvailableTopUps, type Ouid } from '@/platform';
import { onEvery, whileReading } from '@/services/store';

import {
  fetchAvailableRewards,
  fetchAvailableTopUps,
  setAvailableRewards,
  setAvailableTopUps,
  topUpUsages,
} from './actions';
import { topUpUsagesSaga } from './purchase';

function* readTopUps(
  lineSelector: typeof currentSubscriptionSelector,
  store: (topUps: AvailableTopUps, line: Ouid) => Action,
) {
  const subscription = yield* select(lineSelector);
  if (!subscription) return;

  // Top-ups depend on the plan, so a line without one has none.
  const { plan, line, ouid } = subscription;
  const topUps = plan && line.number ? yield* call([velmora, 'getAvailableTopUps'], line.number) : {};
  // The customer may have chosen another line meanwhile.
  if (ouid === (yield* select(lineSelector))?.ouid) yield* put(store(topUps, ouid));
}

const fetchTopUpsSaga = () =>
  whileReading('fetchTopUps', () => readTopUps(currentSubscriptionSelector, setAvailableTopUps));

const fetchRewardsSaga = () =>
  whileReading('fetchRewards', () => readTopUps(loyaltyCurrentSubscriptionSelector, setAvailableRewards));

export function* topUpsSaga() {
  yield* onEvery(topUpUsages, topUpUsagesSaga);
  yield* onEvery(fetchAvailableTopUps, fetchTopUpsSaga);
  yield* onEvery(fetchAvailableRewards, fetchRewardsSaga);
}
