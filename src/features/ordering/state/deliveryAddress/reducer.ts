import { createReducer } from '@reduxjs/toolkit';

import { isBetweenOrders } from '../actions';
import { setDeliveryAddress, setDeliveryGeolocation, setDeliveryInstruction, setFoundAddress } from './actions';
import { EMPTY_ADDRESS, type PostalAddress, type SignUpDeliveryAddress } from './address';

export const NO_COORDINATE = '-';

const isSamePlace = (one: Partial<PostalAddress>, other?: Partial<PostalAddress>) =>
  Boolean(one.street1 || one.postCode) && one.street1 === other?.street1 && one.postCode === other?.postCode;

const initialState: SignUpDeliveryAddress = { ...EMPTY_ADDRESS, deliveryInstruction: '', latitude: '', longitude: '' };

export const deliveryAddressReducer = createReducer(initialState, builder =>
  builder
    .addCase(setDeliveryAddress, (address, { payload }) => ({ ...address, ...payload.deliveryAddress }))
    .addCase(setFoundAddress, (address, { payload: found }) =>
      // The map finds no house number, and the one from the earlier address would be wrong.
      isSamePlace(found, address.found) ? address : { ...address, houseNumber: '', ...found, found },
    )
    .addCase(setDeliveryInstruction, (address, { payload }) => ({ ...address, ...payload }))
    .addCase(setDeliveryGeolocation, (address, { payload: { geolocation } }) => ({
      ...address,
      latitude: String(geolocation?.lat || NO_COORDINATE),
      longitude: String(geolocation?.lng || NO_COORDINATE),
    }))
    .addMatcher(isBetweenOrders, () => initialState),
);
