import { createReducer } from '@reduxjs/toolkit';

import type { Ouid } from '@/platform';

import {
  dismissDeliveryResource,
  fetchDeliveryResourcesSuccess,
  rememberReplacementDelivery,
  type DeliveryResource,
} from './actions';

/** Newest first. */
export const deliveryResourcesReducer = createReducer<readonly DeliveryResource[]>([], builder =>
  builder.addCase(fetchDeliveryResourcesSuccess, (_, { payload }) => payload.deliveryResources),
);

/** Stored on the device for all customers who sign in there. */
interface YourOrdersState {
  readonly hiddenDeliveryResources: readonly Ouid[];
  /** Undefined if an earlier version of the app has stored this. */
  readonly replacementDeliveries?: readonly Ouid[];
}

export const yourOrdersReducer = createReducer<YourOrdersState>({ hiddenDeliveryResources: [] }, builder =>
  builder
    .addCase(dismissDeliveryResource, (state, { payload }) => {
      state.hiddenDeliveryResources.push(payload.ouid);
    })
    .addCase(rememberReplacementDelivery, (state, { payload }) => {
      state.replacementDeliveries = [...(state.replacementDeliveries ?? []), payload.ouid];
    }),
);
