import { call, put, select } from 'typed-redux-saga';

import { AppConfig } from '@/config';
import { orElse } from '@/device/outcomes';
import type { Place } from '@/device/vendors/maps/placeTypes';
import { t } from '@/i18n';
import { trackAnalyticsEvent } from '@/services/analytics';
import { navigate, untilPageIsLeft } from '@/services/navigation';
import { onLatest, whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { loadMaps } from '../../maps/loadMaps';
import { checkPremiumEligibility, resetDeliveryMethod } from '../deliveryMethod/actions';
import { confirmDeliveryAddress, setDeliveryAddress, setDeliveryGeolocation } from './actions';
import { nextOrderPageSelector } from '../order/steps';
import type { PostalAddress } from './address';
import { deliveryAddressSelector } from './selectors';

/** Null when the service couldn't be asked. The order goes on without a position. */
const placesAt = (address: PostalAddress) => orElse(null, async () => (await loadMaps()).geocodeAddress(address));

const isAbroad = ({ components = [] }: Place) =>
  components.some(
    ({ types, shortName }) =>
      types.includes('country') && shortName.toLowerCase() !== AppConfig.autocompleteCountry.toLowerCase(),
  );

function* confirmDeliverySaga({ payload: { deliveryAddress } }: ReturnType<typeof confirmDeliveryAddress>) {
  yield* put(resetDeliveryMethod());
  yield* put(setDeliveryAddress(deliveryAddress));
  const places = yield* call(placesAt, yield* select(deliveryAddressSelector));
  const place = places?.[0];
  if (place && isAbroad(place)) return Toast.showError(t('error.validation.wrongCountry'));

  const region = place?.region;
  yield* put(setDeliveryGeolocation(region && { lat: region.latitude, lng: region.longitude }));
  const { city, postCode, stateOrProvince } = deliveryAddress;
  if (places && !region) trackAnalyticsEvent('delivery_address_no_results', { city, postCode, stateOrProvince });
  yield* put(checkPremiumEligibility());
  navigate(yield* select(nextOrderPageSelector, 'deliveryAddress'));
}

export function* deliveryAddressSaga() {
  yield* onLatest(confirmDeliveryAddress, action =>
    // Back on the map, the stored address is no longer the confirmed one.
    whileLoading('deliveryAddress', () => untilPageIsLeft(() => confirmDeliverySaga(action))),
  );
}
