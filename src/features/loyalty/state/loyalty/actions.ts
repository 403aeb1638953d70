import { createAction } from '@reduxjs/toolkit';

import type { FormattedSubscription, LoyaltyBalance, UsageBucket } from '@/platform';
import { asError } from '@/services/errors';
import type { ReadOptions } from '@/services/store';

import type { RewardType } from '../rewards';

export const checkLoyaltyBalance = createAction('CHECK_LOYALTY_BALANCE', (options: ReadOptions = {}) => ({
  payload: options,
}));

export const setLoyaltybalance = createAction('SET_LOYALTY_BALANCE', (loyaltyBalance: readonly LoyaltyBalance[]) => ({
  payload: { loyaltyBalance },
}));

export const setLoyaltyType = createAction('SET_LOYALTY_TYPE', (loyaltyType: RewardType | null) => ({
  payload: { loyaltyType },
}));

export const setLoyaltySubscription = createAction(
  'SET_LOYALTY_SUBSCRIPTION',
  (subscription?: FormattedSubscription | null) => ({ payload: { subscription } }),
);

export const fetchLoyaltyUsageSuccess = createAction(
  'FETCH_LOYALTY_USAGE_SUCCESS',
  (usages: readonly UsageBucket[] | null) => ({ payload: { usages } }),
);

export const fetchLoyaltyUsageFailure = createAction('FETCH_LOYALTY_USAGE_FAILED', (failure: unknown) => ({
  payload: { usage: asError(failure).message },
}));
