import { call, put } from 'typed-redux-saga';

import { responseCache, velmora, type FormattedResourceDelivery } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { onEvery, whileReading, type AppThunk } from '@/services/store';

import { fetchDeliveryResources, fetchDeliveryResourcesSuccess, type DeliveryResource } from './actions';

const deliveryResourceOf = (delivery: FormattedResourceDelivery): DeliveryResource => ({
  ouid: delivery.ouid,
  orderDate: delivery.startDateTime,
  status: delivery.status,
  deliveryId: delivery.deliveryId,
  deliveryMethod: delivery.deliveryMethod,
  deliveryAddress: delivery.deliveryAddress,
  trackingLink: delivery.trackingLink,
  characteristics: delivery.characteristics,
});

const newestFirst = (a: DeliveryResource, b: DeliveryResource) => (b.orderDate ?? 0) - (a.orderDate ?? 0);

/** Loads the deliveries. Shows its own error and never throws. An empty answer changes nothing. */
export function* getDeliveryResources() {
  try {
    yield* whileReading('getDeliveryResources', function* () {
      const deliveries = yield* call([velmora, 'getResourceDeliveries']);
      if (deliveries.length > 0) {
        yield* put(fetchDeliveryResourcesSuccess(deliveries.map(deliveryResourceOf).sort(newestFirst)));
      }
    });
  } catch (error) {
    HandleErrorService.showToastError(error);
  }
}

/** Loads the deliveries without the cache, when the customer asks. Their tracking links are cached for minutes. */
export const refreshDeliveryResources = (): AppThunk => dispatch => {
  responseCache.invalidate();
  dispatch(fetchDeliveryResources());
};

export function* deliveryResourceSaga() {
  yield* onEvery(fetchDeliveryResources, getDeliveryResources);
}
