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

/** Returns null if the maps can't be reached. The order then goes on without coordinates. */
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
    // If the customer goes back to the map, she changes the stored address. So the confirmation is cancelled.
    whileLoading('deliveryAddress', () => untilPageIsLeft(() => confirmDeliverySaga(action))),
  );
}
