import { combineReducers, createReducer } from '@reduxjs/toolkit';

import type { AvailableTopUps } from '@/platform';

import { setAvailableTopUps } from './actions';

export const topUpsReducer = combineReducers({
  available: createReducer<{ readonly data: AvailableTopUps }>({ data: {} }, builder =>
    builder.addCase(setAvailableTopUps, (_, { payload }) => ({ data: payload })),
  ),
});

export type TopUpsState = ReturnType<typeof topUpsReducer>;
