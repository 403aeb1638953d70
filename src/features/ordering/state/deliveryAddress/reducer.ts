import { createReducer } from '@reduxjs/toolkit';

import { isBetweenOrders } from '../actions';
import { setDeliveryAddress, setDeliveryGeolocation, setDeliveryInstruction } from './actions';

export const EMPTY_ADDRESS = { houseNumber: '', street1: '', street2: '', postCode: '', city: '', stateOrProvince: '' };

export type PostalAddress = Readonly<typeof EMPTY_ADDRESS>;

export interface SignUpDeliveryAddress extends PostalAddress {
  readonly deliveryInstruction: string;
  /** Like the longitude: empty until the address is confirmed, and `NO_COORDINATE` when none was found. */
  readonly latitude: string;
  readonly longitude: string;
}

export const NO_COORDINATE = '-';

const isSameStreet = (one: Partial<PostalAddress>, other: PostalAddress) =>
  one.street1 === other.street1 && one.postCode === other.postCode;

const initialState: SignUpDeliveryAddress = { ...EMPTY_ADDRESS, deliveryInstruction: '', latitude: '', longitude: '' };

export const deliveryAddressReducer = createReducer(initialState, builder =>
  builder
    .addCase(setDeliveryAddress, (address, { payload: { deliveryAddress } }) => ({
      ...address,
      // A map finds the street alone, and the number of another one would go along.
      ...(!isSameStreet(deliveryAddress, address) && { houseNumber: '' }),
      ...deliveryAddress,
    }))
    .addCase(setDeliveryInstruction, (address, { payload }) => ({ ...address, ...payload }))
    .addCase(setDeliveryGeolocation, (address, { payload: { geolocation } }) => ({
      ...address,
      latitude: String(geolocation?.lat || NO_COORDINATE),
      longitude: String(geolocation?.lng || NO_COORDINATE),
    }))
    .addMatcher(isBetweenOrders, () => initialState),
);
