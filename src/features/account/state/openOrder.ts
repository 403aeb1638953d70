import { createAction, createReducer } from '@reduxjs/toolkit';

import type { RootState } from '@/services/store';

export const setOrderUuid = createAction('SIGNUP_SET_ORDER_UUID', (uuid?: string | null) => ({ payload: { uuid } }));

/** The order that the platform holds open for a newcomer. Registration, checks and the order itself write into it. */
export const orderUuidReducer = createReducer<string | null>(null, builder =>
  builder.addCase(setOrderUuid, (_, { payload }) => payload.uuid ?? null),
);

export const orderUuidSelector = (state: RootState) => state.signUp.orderUuid;
