import { AppConfig } from '@/config';
import { places } from '@/device/vendors/maps/places';
import type { MapPoint, Place } from '@/device/vendors/maps/placeTypes';
import { translator } from '@/i18n';

import { findPostcode, getStates } from '../postcodes';
import type { PostalAddress } from '../state/deliveryAddress/address';

const COMPLETION_RADIUS = 500;

const language = () => translator.locale;

/** Returns the street as the geocoding service expects it. */
export function formatStreetAddress({ houseNumber, street1, street2 }: Partial<PostalAddress>) {
  return [houseNumber, street1, street2].flatMap(part => part?.trim() || []).join(', ');
}

export const fetchLocations = (input: string) => places.search(input, language());

export const autocompleteLocations = (input: string) =>
  places.complete(
    { input, radius: COMPLETION_RADIUS, around: AppConfig.defaultLocation, country: AppConfig.autocompleteCountry },
    language(),
  );

export const fetchPlaceDetail = (placeId: string) => places.detail(placeId, language());

export function geocodeAddress(address: PostalAddress) {
  const { stateOrProvince: administrativeArea, postCode: postalCode } = address;
  const query = { route: formatStreetAddress(address), administrativeArea, postalCode };
  // Without the table the app can't tell, and refusing a Malaysian address would end the order.
  const isForeign = getStates().length > 0 && !findPostcode(postalCode).found;
  return places.atAddress(isForeign ? query : { ...query, country: AppConfig.autocompleteCountry }, language());
}

const geocodeRegion = (point: MapPoint) => places.atPoint(point, language());

export async function getFirstGeocodedAddress(point: MapPoint): Promise<Place> {
  const [place] = await geocodeRegion(point);
  if (!place) throw new Error('There is no address at this point');
  return place;
}
