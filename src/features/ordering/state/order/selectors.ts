/*
 * Reads the placed order's uuid and the replacement flag directly from the order state.
 */
import type { RootState } from '@/services/store';

export const placedOrderUuidSelector = (state: RootState) => state.signUp.order.placedUuid;

export const isOrderingReplacementSimSelector = (state: RootState) => state.signUp.order.isOrderingReplacementSim;
