import { createReducer } from '@reduxjs/toolkit';

import { chosenLineAfter } from '@/features/dashboard/state';
import type { LoyaltyBalance, Ouid, UsageBucket } from '@/platform';

import type { RewardType } from '../rewards';
import { fetchLoyaltyUsageSuccess, setLoyaltybalance, setLoyaltySubscription, setLoyaltyType } from './actions';

export interface LoyaltyState {
  /** The points, and the stamps of each card. */
  readonly balance: readonly LoyaltyBalance[];
  /** The reward that is being claimed. */
  readonly loyaltyType: RewardType | null;
  /** The line on which a reward is claimed. It follows the dashboard's, but not the other way round. */
  readonly currentSubscription: Ouid | null;
  readonly loyaltyUsage: { readonly data: readonly UsageBucket[] | null } | null;
}

const initialState: LoyaltyState = { balance: [], loyaltyType: null, currentSubscription: null, loyaltyUsage: null };

export const loyaltyReducer = createReducer(initialState, builder =>
  builder
    .addCase(setLoyaltybalance, (state, { payload }) => ({ ...state, balance: payload.loyaltyBalance }))
    .addCase(setLoyaltyType, (state, { payload }) => {
      state.loyaltyType = payload.loyaltyType;
    })
    .addCase(setLoyaltySubscription, (state, { payload }) => {
      state.currentSubscription = payload.subscription?.ouid ?? null;
    })
    .addCase(fetchLoyaltyUsageSuccess, (state, { payload }) => ({ ...state, loyaltyUsage: { data: payload.usages } }))
    .addDefaultCase((state, action) => {
      state.currentSubscription = chosenLineAfter(state.currentSubscription, action);
    }),
);
