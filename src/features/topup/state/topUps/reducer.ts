import { combineReducers, createReducer, isAnyOf } from '@reduxjs/toolkit';

import type { RewardType } from '@/features/loyalty/state';
import type { AvailableTopUps, Groups, Ouid, RoamingBundle } from '@/platform';

import { setRoamingBundles } from '../roaming/actions';
import {
  addLoyaltyToSelection,
  addTopUpToSelection,
  clearTopUpSelection,
  initTopUp,
  removeLoyaltyFromSelection,
  setAvailableRewards,
  setAvailableTopUps,
  type Purchasable,
} from './actions';

/** What the next purchase will order. */
type Selection = Readonly<Record<Ouid, Purchasable>>;

function changeSelection(selection: Selection, change: ReturnType<typeof addTopUpToSelection>): Selection {
  const changed = { ...selection };
  for (const { ouid } of [change.topUpToRemove ?? []].flat()) delete changed[ouid];
  for (const item of [change.newTopUp ?? []].flat()) {
    if (!change.multipleOption || !(item.ouid in changed)) changed[item.ouid] = item;
  }
  return changed;
}

interface PriceListState {
  readonly data: AvailableTopUps;
  /** The line for which these offers are. */
  readonly subscriptionOuid: Ouid | null;
}

const noPriceList: PriceListState = { data: {}, subscriptionOuid: null };

export const topUpsReducer = combineReducers({
  available: createReducer(noPriceList, builder =>
    builder.addCase(setAvailableTopUps, (_, { payload, meta }) => ({ data: payload, ...meta })),
  ),
  rewards: createReducer(noPriceList, builder =>
    builder.addCase(setAvailableRewards, (_, { payload, meta }) => ({ data: payload, ...meta })),
  ),
  selected: createReducer<Selection>({}, builder =>
    builder
      .addMatcher(addTopUpToSelection.match, changeSelection)
      .addMatcher(isAnyOf(initTopUp, clearTopUpSelection), () => ({})),
  ),
  bundle: createReducer<{ readonly roaming: Groups<RoamingBundle> }>({ roaming: {} }, builder =>
    builder.addCase(setRoamingBundles, (_, { payload }) => ({ roaming: payload })),
  ),
  loyaltySelected: createReducer<Readonly<Partial<Record<RewardType, Purchasable>>>>({}, builder =>
    builder
      .addCase(addLoyaltyToSelection, (state, { payload }) => ({ ...state, [payload.rewardType]: payload.data }))
      .addCase(removeLoyaltyFromSelection, (state, { payload }) => {
        delete state[payload.rewardType];
      }),
  ),
});

export type TopUpsState = ReturnType<typeof topUpsReducer>;
