import { createReducer } from '@reduxjs/toolkit';

import type { Amounts, CatalogOption, ProductOffering, SubscriptionPlan } from '@/platform';

import { setNewOffer } from './actions';

/** The one offer that the customer is composing. */
export interface NewOffer {
  readonly plan: SubscriptionPlan | null;
  /** In the order in which they were added. */
  readonly options: readonly CatalogOption[];
  /** Of the plan and all options; 0 until something is priced. */
  readonly price: Amounts | 0;
  /** The discount for paying several cycles ahead. */
  readonly validity: ProductOffering | null;
  readonly dataPlanType?: 'quota' | 'unlimited' | null;
}

const noOffer: NewOffer = { plan: null, dataPlanType: null, options: [], price: 0, validity: null };

export const newOfferReducer = createReducer(noOffer, builder =>
  builder.addCase(setNewOffer, (_, { payload }) => payload.offer),
);
