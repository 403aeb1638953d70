import { createAction } from '@reduxjs/toolkit';

import type { PostalAddress, SignUpDeliveryAddress } from './address';

const withAddress = (deliveryAddress: Partial<SignUpDeliveryAddress>) => ({ payload: { deliveryAddress } });

/** Fields that are left out keep their values. */
export const setDeliveryAddress = createAction('SIGNUP_SET_DELIVERY_ADDRESS', withAddress);

/** Stores what the map has found, or the empty address. If it is the same place again, keeps the corrected address. */
export const setFoundAddress = createAction('SIGNUP_SET_FOUND_ADDRESS', (found: Partial<PostalAddress>) => ({
  payload: found,
}));

export const confirmDeliveryAddress = createAction('CONFIRM_DELIVERY_ADDRESS', withAddress);

export const setDeliveryInstruction = createAction(
  'SIGNUP_SET_DELIVERY_INSTRUCTION',
  (deliveryInstruction: string) => ({ payload: { deliveryInstruction } }),
);

export const setDeliveryGeolocation = createAction(
  'SIGNUP_SET_DELIVERY_GEOLOCATION',
  (geolocation?: Readonly<{ lat?: number | string; lng?: number | string }>) => ({ payload: { geolocation } }),
);
