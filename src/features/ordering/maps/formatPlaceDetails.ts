import type { Place } from '@/device/vendors/maps/placeTypes';

import { findPostcode } from '../postcodes';
import type { PostalAddress } from '../state/deliveryAddress/address';

/** Takes the state from the postcode table, so call `loadPostcodes` first. */
export function formatPlaceDetails({ components }: Place): Omit<PostalAddress, 'houseNumber'> | undefined {
  if (!components) return undefined;
  const valueOf = (type: string) => components.find(({ types }) => types.includes(type))?.longName ?? '';
  const postCode = valueOf('postal_code');
  const listed = findPostcode(postCode);
  return {
    street1: ['premise', 'street_number', 'route'].map(valueOf).filter(Boolean).join(' '),
    street2: valueOf('sublocality'),
    postCode,
    city: valueOf('locality'),
    stateOrProvince: listed.found ? listed.state : '',
  };
}
