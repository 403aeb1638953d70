import { createAction } from '@reduxjs/toolkit';

import type { SignUpDeliveryAddress } from './reducer';

const withAddress = (deliveryAddress: Partial<SignUpDeliveryAddress>) => ({ payload: { deliveryAddress } });

/** The fields that it leaves out stay as they are, but for the house number when the street is another one. */
export const setDeliveryAddress = createAction('SIGNUP_SET_DELIVERY_ADDRESS', withAddress);

export const confirmDeliveryAddress = createAction('CONFIRM_DELIVERY_ADDRESS', withAddress);

export const setDeliveryInstruction = createAction(
  'SIGNUP_SET_DELIVERY_INSTRUCTION',
  (deliveryInstruction: string) => ({ payload: { deliveryInstruction } }),
);

export const setDeliveryGeolocation = createAction(
  'SIGNUP_SET_DELIVERY_GEOLOCATION',
  (geolocation?: Readonly<{ lat?: number | string; lng?: number | string }>) => ({ payload: { geolocation } }),
);
