import { AppConfig } from '@/config';
import { places } from '@/device/vendors/maps/places';
import type { MapPoint, Place } from '@/device/vendors/maps/placeTypes';
import { translator } from '@/i18n';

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

export const geocodeAddress = (address: PostalAddress) =>
  places.atAddress(
    { route: formatStreetAddress(address), administrativeArea: address.stateOrProvince, postalCode: address.postCode },
    language(),
  );

const geocodeRegion = (point: MapPoint) => places.atPoint(point, language());

export async function getFirstGeocodedAddress(point: MapPoint): Promise<Place> {
  const [place] = await geocodeRegion(point);
  if (!place) throw new Error('There is no address at this point');
  return place;
}
