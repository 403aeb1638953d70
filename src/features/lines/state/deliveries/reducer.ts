import { createReducer } from '@reduxjs/toolkit';

import type { Ouid } from '@/platform';

import { dismissDeliveryResource, fetchDeliveryResourcesSuccess, type DeliveryResource } from './actions';

/** Newest first. */
export const deliveryResourcesReducer = createReducer<readonly DeliveryResource[]>([], builder =>
  builder.addCase(fetchDeliveryResourcesSuccess, (_, { payload }) => payload.deliveryResources),
);

/** Kept on the device, whoever is signed in. */
export interface YourOrdersState {
  readonly hiddenDeliveryResources: readonly Ouid[];
}

export const yourOrdersReducer = createReducer<YourOrdersState>({ hiddenDeliveryResources: [] }, builder =>
  builder.addCase(dismissDeliveryResource, (state, { payload }) => {
    state.hiddenDeliveryResources.push(payload.ouid);
  }),
);
