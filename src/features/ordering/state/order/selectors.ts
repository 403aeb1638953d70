import type { RootState } from '@/services/store';

export const orderUuidSelector = (state: RootState) => state.signUp.order.uuid;
export const placedOrderUuidSelector = (state: RootState) => state.signUp.order.placedUuid;
export const orderStateSelector = (state: RootState) => state.signUp.order.state;

export const isOrderingReplacementSimSelector = (state: RootState) => state.signUp.order.isOrderingReplacementSim;
