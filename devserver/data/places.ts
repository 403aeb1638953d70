export interface Point {
  lat: number;
  lng: number;
}

/** The parts of an address, under the maps provider's names. */
type Parts = Partial<
  Record<'premise' | 'street_number' | 'route' | 'sublocality' | 'postal_code' | 'locality', string>
>;

const COUNTRIES = { MY: 'Malaysia', SG: 'Singapore', US: 'United States' };
const HALF_VIEW = 0.001;

const joined = (separator: string, ...parts: (string | undefined)[]) => parts.filter(Boolean).join(separator);

export function place(id: string, location: Point, parts: Parts, country: keyof typeof COUNTRIES = 'MY') {
  const street = joined(' ', parts.street_number, parts.route);
  const town = joined(' ', parts.postal_code, parts.locality);
  const corner = (by: number) => ({ lat: location.lat + by, lng: location.lng + by });
  return {
    place_id: id,
    formatted_address: joined(', ', parts.premise, street, parts.sublocality, town, COUNTRIES[country]),
    address_components: [
      ...Object.entries(parts).map(([type, name]) => ({ long_name: name, short_name: name, types: [type] })),
      { long_name: COUNTRIES[country], short_name: country, types: ['country', 'political'] },
    ],
    geometry: { location, viewport: { northeast: corner(HALF_VIEW), southwest: corner(-HALF_VIEW) } },
  };
}

export type Place = ReturnType<typeof place>;

const inTown = { postal_code: '50450', locality: 'Kuala Lumpur' };

const nearby = (id: string, [lat, lng]: [number, number], [street_number, route, sublocality]: string[]) =>
  place(id, { lat, lng }, { street_number, route, sublocality, ...inTown });

/** The first place lies at the app's default location, and the next six a short drag of the map away. */
export const samplePlaces = () => [
  nearby('kl', [3.1587, 101.7107], ['1', 'Jalan Contoh', 'Taman Contoh']),
  nearby('kl-north', [3.1596, 101.7107], ['18', 'Jalan Melur', 'Taman Melur']),
  nearby('kl-east', [3.1587, 101.7116], ['40', 'Jalan Kenanga', 'Taman Contoh']),
  nearby('kl-south', [3.1578, 101.7107], ['7', 'Lorong Cempaka', 'Kampung Cempaka']),
  nearby('kl-west', [3.1587, 101.7098], ['23', 'Jalan Teratai', 'Taman Teratai']),
  nearby('kl-north-east', [3.16, 101.712], ['102', 'Jalan Seroja', 'Bukit Seroja']),
  nearby('kl-south-west', [3.1574, 101.7094], ['9', 'Persiaran Kemboja', 'Taman Kemboja']),
  place(
    'kk',
    { lat: 5.9804, lng: 116.0735 },
    { premise: 'Wisma Contoh', route: 'Jalan Pantai', postal_code: '88000', locality: 'Kota Kinabalu' },
  ),
  place('abroad', { lat: 1.2903, lng: 103.8519 }, { street_number: '5', route: 'Sample Road' }, 'SG'),
];

/**
 * Makes a place for a text that fits no sample, so that everyone can try their own street. Each gets its own spot north
 * of the samples.
 */
export const ownStreet = (text: string, count: number) =>
  place(`own-${count}`, { lat: 3.17, lng: 101.7 + count / 1000 }, { route: text, ...inTown });

/** The United States have postcodes of five digits, too. */
export const americanStreet = (route: string, postal_code: string) =>
  place('american', { lat: 61.2, lng: -149.9 }, { route, postal_code, locality: 'Sampletown' }, 'US');
