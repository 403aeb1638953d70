import { createAction } from '@reduxjs/toolkit';

/** Takes the id of a choice. */
export const setDeliveryMethod = createAction('SIGNUP_SET_DELIVERY_METHOD', (deliveryMethod: string) => ({
  payload: { deliveryMethod },
}));

export const resetDeliveryMethod = createAction('SIGNUP_RESET_DELIVERY_METHOD');
