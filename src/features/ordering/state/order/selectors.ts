import type { RootState } from '@/services/store';

export const orderUuidSelector = (state: RootState) => state.signUp.order.uuid;
export const placedOrderUuidSelector = (state: RootState) => state.signUp.order.placedUuid;
export const orderStateSelector = (state: RootState) => state.signUp.order.state;
export const signUpOrderRequiredLoginSelector = (state: RootState) => !state.signUp.order.isLoggedIn;
export const signUpRequiredVerificationSelector = (state: RootState) => state.signUp.order.requiredVerification;

/** How many steps a SIM order has: making an account is one of its own. */
export const orderStepsSelector = (state: RootState) => (signUpOrderRequiredLoginSelector(state) ? 4 : 3);

/** How many steps the activation has: the identity check is one of its own. */
export const activationStepsSelector = (state: RootState) => (signUpRequiredVerificationSelector(state) ? 5 : 4);

export const isOrderingReplacementSimSelector = (state: RootState) => state.signUp.order.isOrderingReplacementSim;
