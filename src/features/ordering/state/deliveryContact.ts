import { createAction, createReducer } from '@reduxjs/toolkit';

import type { RootState } from '@/services/store';

import { isBetweenOrders } from './actions';

/** Who receives the SIM. */
interface SignUpDeliveryContact {
  readonly name: string;
  readonly phoneNumber: string;
}

export const setDeliveryContact = createAction(
  'SIGNUP_SET_DELIVERY_CONTACT',
  (deliveryContact: SignUpDeliveryContact) => ({ payload: { deliveryContact } }),
);

const initialState: SignUpDeliveryContact = { name: '', phoneNumber: '' };

export const deliveryContactReducer = createReducer(initialState, builder =>
  builder
    .addCase(setDeliveryContact, (contact, { payload }) => ({ ...contact, ...payload.deliveryContact }))
    .addMatcher(isBetweenOrders, () => initialState),
);

export const deliveryContactSelector = (state: RootState) => state.signUp.deliveryContact;
