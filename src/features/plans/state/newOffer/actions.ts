import { createAction } from '@reduxjs/toolkit';

import type { NewOffer } from './reducer';

/** Starts the offer anew, from the given one where there is one, and opens the page that goes with that. */
export const initNewOffer = createAction(
  'INIT_NEW_OFFER',
  (initialOffer?: Partial<NewOffer> | null, noNavigation?: boolean) => ({ payload: { initialOffer, noNavigation } }),
);

export const setNewOffer = createAction('SET_NEW_OFFER', (offer: NewOffer) => ({ payload: { offer } }));
