import { createAction, createReducer } from '@reduxjs/toolkit';

import type { RootState } from '@/services/store';

export const setOrderUuid = createAction('SIGNUP_SET_ORDER_UUID', (uuid?: string | null) => ({ payload: { uuid } }));

/**
 * The order that the platform keeps open for a new customer. The registration, the checks and the SIM order all add to
 * it.
 */
export const orderUuidReducer = createReducer<string | null>(null, builder =>
  builder.addCase(setOrderUuid, (_, { payload }) => payload.uuid ?? null),
);

export const orderUuidSelector = (state: RootState) => state.signUp.orderUuid;
