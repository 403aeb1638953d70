import { AppConfig } from '@/config';
import { withLocalPlatform } from '@test/localPlatform';

import { loadPostcodes } from '../postcodes';
import { EMPTY_ADDRESS } from '../state/deliveryAddress/address';
import { formatPlaceDetails } from './formatPlaceDetails';
import {
  autocompleteLocations,
  fetchLocations,
  fetchPlaceDetail,
  formatStreetAddress,
  geocodeAddress,
  getFirstGeocodedAddress,
} from './maps';

const local = withLocalPlatform();

beforeEach(() => Object.assign(AppConfig, { MAPS_URL: local.url }));

test.each([
  [{ houseNumber: ' A-1 ', street1: ' Jalan 1 ', street2: ' Taman 2 ' }, 'A-1, Jalan 1, Taman 2'],
  [{ houseNumber: ' ', street1: 'Jalan 1', street2: '' }, 'Jalan 1'],
])('the street line of %j', (address, line) => expect(formatStreetAddress(address)).toBe(line));

test.each([
  ['kl', { street1: '1 Jalan Contoh', street2: 'Taman Contoh', city: 'Kuala Lumpur', stateOrProvince: 'Kuala Lumpur' }],
  ['kk', { street1: 'Wisma Contoh Jalan Pantai', street2: '', postCode: '88000', stateOrProvince: 'Sabah' }],
  ['abroad', { street1: '5 Sample Road', postCode: '', stateOrProvince: '' }],
])('the place "%s" as an address', async (id, address) => {
  await loadPostcodes();
  const place = await fetchPlaceDetail(id);
  expect(place && formatPlaceDetails(place)).toMatchObject(address);
  expect(place?.region?.latitudeDelta).toBeCloseTo(0.002, 6);
});

test('typed text is sent encoded, and the search gets it as its query', async () => {
  await fetchLocations('A & B');
  await autocompleteLocations('Jalan');
  expect((await local.control.requests('/maps')).map(({ path }) => path.replace(/.*language=en&/, ''))).toEqual([
    'types=address&input=A%20%26%20B&query=A%20%26%20B',
    'input=Jalan&radius=500&location=3.1586561%2C101.7107177&components=country%3Amy',
  ]);
});

test.each([
  ['a Malaysian', '50450', 'Malaysia'],
  ['a foreign', '99501', 'United States'],
])('an address with %s postcode is looked for where it belongs', async (_, postCode, country) => {
  await loadPostcodes();
  const [place] = await geocodeAddress({ ...EMPTY_ADDRESS, street1: 'Jalan Contoh', postCode });
  expect(place?.formattedAddress).toContain(country);
});

test('a point in the sea has no address, and without a host every look-up fails', async () => {
  await expect(getFirstGeocodedAddress({ latitude: 5, longitude: 108 })).rejects.toThrow('no address');
  Object.assign(AppConfig, { MAPS_URL: undefined });
  await expect(fetchLocations('Jalan')).rejects.toThrow('MAPS_URL');
});
