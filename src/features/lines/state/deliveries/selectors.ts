import type { Ouid } from '@/platform';
import { errorSelector } from '@/services/loadingStatus';
import { createSelector, type RootState } from '@/services/store';

import type { DeliveryResource } from './actions';

export type DeliveryStatus = 'inPreparation' | 'shipped' | 'delivered' | 'cancelled' | 'confirmPicking' | 'expired';

export type ShownDelivery = Omit<DeliveryResource, 'status'> & { readonly status: DeliveryStatus };

const SHOWN_STATUSES: Partial<Record<string, DeliveryStatus>> = {
  IN_TRANSIT: 'shipped',
  COMPLETED: 'delivered',
  CANCELLED: 'cancelled',
  CONFIRM_PICKING: 'confirmPicking',
  EXPIRED: 'expired',
};

const deliveryStatusFormatter = (status: string) => SHOWN_STATUSES[status] ?? 'inPreparation';

/** Tells an empty list from one that wasn't loaded. Each load sets or clears the error when it ends. */
export function lastDeliveriesReadSelector(state: RootState) {
  const error = errorSelector(state, 'getDeliveryResources');
  if (error === undefined) return 'none';
  return error ? 'failed' : 'succeeded';
}

const hiddenDeliveryResourcesSelector = (state: RootState) => state.yourOrders.hiddenDeliveryResources;

export const isReplacementDelivery = (state: RootState, ouid: Ouid) =>
  state.yourOrders.replacementDeliveries?.includes(ouid) === true;

/** The deliveries that the customer hasn't dismissed, newest first. */
export const deliveryResourcesSelector = createSelector(
  [(state: RootState) => state.deliveryResources, hiddenDeliveryResourcesSelector],
  (deliveries, hidden): ShownDelivery[] =>
    deliveries
      .filter(({ ouid }) => !hidden.includes(ouid))
      .map(delivery => ({ ...delivery, status: deliveryStatusFormatter(delivery.status) })),
);

export const deliveryResourcesAvailableSelector = createSelector([deliveryResourcesSelector], deliveries =>
  deliveries.filter(({ status }) => status !== 'cancelled'),
);
