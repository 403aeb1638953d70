import { createReducer } from '@reduxjs/toolkit';

import { chosenLineAfter } from '@/features/dashboard/state';
import type { LoyaltyBalance, Ouid, UsageBucket } from '@/platform';

import type { RewardType } from '../rewards';
import { fetchLoyaltyUsageSuccess, setLoyaltybalance, setLoyaltySubscription, setLoyaltyType } from './actions';

interface LoyaltyState {
  /** The points, and the stamps of each card. */
  readonly balance: readonly LoyaltyBalance[];
  /** Tells "no stamps" from "not read yet". */
  readonly isBalanceKnown: boolean;
  /** The reward that is being claimed. */
  readonly loyaltyType: RewardType | null;
  /**
   * The line that gets the reward. It follows the line chosen on the dashboard, but the dashboard doesn't follow it.
   */
  readonly currentSubscription: Ouid | null;
  /** The usage of `currentSubscription`. Null until it has been read. */
  readonly loyaltyUsage: { readonly data: readonly UsageBucket[] | null } | null;
}

const initialState: LoyaltyState = {
  balance: [],
  isBalanceKnown: false,
  loyaltyType: null,
  currentSubscription: null,
  loyaltyUsage: null,
};

export const loyaltyReducer = createReducer(initialState, builder =>
  builder
    .addCase(setLoyaltybalance, (state, { payload }) => ({
      ...state,
      balance: payload.loyaltyBalance,
      isBalanceKnown: true,
    }))
    .addCase(setLoyaltyType, (state, { payload }) => {
      state.loyaltyType = payload.loyaltyType;
    })
    .addCase(setLoyaltySubscription, (state, { payload }) => {
      state.currentSubscription = payload.subscription?.ouid ?? null;
      state.loyaltyUsage = null;
    })
    .addCase(fetchLoyaltyUsageSuccess, (state, { payload }) => ({ ...state, loyaltyUsage: { data: payload.usages } }))
    .addDefaultCase((state, action) => {
      const line = chosenLineAfter(state.currentSubscription, action);
      if (line === state.currentSubscription) return;
      state.currentSubscription = line;
      state.loyaltyUsage = null;
    }),
);
