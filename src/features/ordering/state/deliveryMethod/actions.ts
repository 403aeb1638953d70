import { createAction } from '@reduxjs/toolkit';

import type { DeliveryPartnerQuote, DropshipLocation } from '@/platform';

export const setDeliveryMethods = createAction(
  'SIGNUP_SET_DELIVERY_METHODS',
  (methods: readonly DeliveryPartnerQuote[]) => ({ payload: { methods } }),
);

/** Takes the id of a choice. */
export const setDeliveryMethod = createAction('SIGNUP_SET_DELIVERY_METHOD', (deliveryMethod: string) => ({
  payload: { deliveryMethod },
}));

export const setDropshipLocations = createAction(
  'SIGNUP_SET_DROPSHIP_LOCATIONS',
  (dropLocations: readonly DropshipLocation[]) => ({ payload: { dropLocations } }),
);

export const setDropshipLocation = createAction(
  'SIGNUP_SET_DROPSHIP_LOCATION',
  (dropshipLocation: DropshipLocation) => ({ payload: { dropshipLocation } }),
);

export const resetDeliveryMethod = createAction('SIGNUP_RESET_DELIVERY_METHOD');

/** Asks which delivery partners serve the address: all of them, not only the premium ones. */
export const checkPremiumEligibility = createAction('SIGNUP_CHECK_PREMIUM_ELIGIBILITY');

export const checkDropshipLocation = createAction('SIGNUP_CHECK_DROPSHIP_LOCATION');
