import { createAction } from '@reduxjs/toolkit';

import type { FormattedResourceDelivery, Ouid } from '@/platform';

/** The delivery of one SIM card. */
export type DeliveryResource = Pick<
  FormattedResourceDelivery,
  'ouid' | 'status' | 'deliveryId' | 'deliveryMethod' | 'deliveryAddress' | 'trackingLink' | 'characteristics'
> & { readonly orderDate?: number | null };

export const fetchDeliveryResources = createAction('FETCH_DELIVERY_RESOURCES');

export const fetchDeliveryResourcesSuccess = createAction(
  'FETCH_DELIVERY_RESOURCES_SUCCESS',
  (deliveryResources: readonly DeliveryResource[]) => ({ payload: { deliveryResources } }),
);

/** Remembers that a delivery is a replacement SIM. The platform doesn't say which deliveries are. */
export const rememberReplacementDelivery = createAction('REMEMBER_REPLACEMENT_DELIVERY', (ouid: Ouid) => ({
  payload: { ouid },
}));

export const dismissDeliveryResource = createAction('DISMISS_DELIVERY_RESOURCE', (ouid: Ouid) => ({
  payload: { ouid },
}));
