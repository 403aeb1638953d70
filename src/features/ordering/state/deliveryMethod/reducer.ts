import { createReducer } from '@reduxjs/toolkit';

import type { DeliveryPartnerQuote } from '@/platform';

import { resetDeliveryMethod, setDeliveryMethod } from './actions';

export type DeliveryMethodType = 'STANDARD' | 'PREMIUM' | 'PREMIUM_LOW' | 'DROPSHIP';

export interface DeliveryMethodChoice {
  readonly id: string;
  readonly type: DeliveryMethodType;
  readonly disabled: boolean;
  /** Ringgit with tax, not cents. */
  readonly price: number;
  /** Days for a standard delivery, else hours. */
  readonly duration: number | 'N/C';
  readonly characteristics: DeliveryPartnerQuote;
}

export interface DeliveryMethodState {
  readonly selected?: string;
  readonly choices: Readonly<Partial<Record<string, DeliveryMethodChoice>>>;
  /** The ids of the choices, as they are shown. */
  readonly order: readonly string[];
}

const initialState: DeliveryMethodState = { choices: {}, order: [] };

export const deliveryMethodReducer = createReducer(initialState, builder =>
  builder
    .addCase(setDeliveryMethod, (state, { payload }) => ({ ...state, selected: payload.deliveryMethod }))
    .addCase(resetDeliveryMethod, () => initialState),
);
