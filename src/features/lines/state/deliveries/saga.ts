import { call, put } from 'typed-redux-saga';

import { velmora, type FormattedResourceDelivery } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { onEvery, whileLoading } from '@/services/store';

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

/** Shows its own failure, so other workers may call it among their reads. An empty answer changes nothing. */
export function* getDeliveryResources() {
  yield* whileLoading('getDeliveryResources', function* () {
    try {
      const deliveries = yield* call([velmora, 'getResourceDeliveries']);
      if (deliveries.length === 0) return;
      yield* put(fetchDeliveryResourcesSuccess(deliveries.map(deliveryResourceOf).sort(newestFirst)));
    } catch (error) {
      HandleErrorService.showToastError(error);
    }
  });
}

export function* deliveryResourceSaga() {
  yield* onEvery(fetchDeliveryResources, getDeliveryResources);
}
