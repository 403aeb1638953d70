import type { RootState } from '@/services/store';

export const orderUuidSelector = (state: RootState) => state.signUp.order.uuid;
export const orderStateSelector = (state: RootState) => state.signUp.order.state;
export const signUpOrderRequiredLoginSelector = (state: RootState) => !state.signUp.order.isLoggedIn;
export const signUpRequiredVerificationSelector = (state: RootState) => state.signUp.order.requiredVerification;
export const isOrderingReplacementSimSelector = (state: RootState) => state.signUp.order.isOrderingReplacementSim;
