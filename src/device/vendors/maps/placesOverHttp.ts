import { AppConfig } from '@/config';

import { orElse } from '../../outcomes';
import { abortAfter } from '../../timeLimit';
import { fieldOf, placeOf, placesOf, predictionsOf } from './placeAnswers';
import type { MapPoint, Places } from './placeTypes';

/** How long a look-up may take, in milliseconds. The customer waits for it on the map, and can go on without it. */
export const LOOK_UP_PATIENCE = 10_000;

/** Returns one field of the answer. */
async function ask(service: string, field: string, parameters: Record<string, string | number | undefined>) {
  if (!AppConfig.MAPS_URL) throw new Error('This build has no MAPS_URL');
  const query = Object.entries({ key: AppConfig.envConfig.GOOGLE_API_KEY, ...parameters })
    .flatMap(([name, value]) => (value === undefined ? [] : `${name}=${encodeURIComponent(value)}`))
    .join('&');
  const answer = await abortAfter(LOOK_UP_PATIENCE, async signal => {
    const response = await fetch(`${AppConfig.MAPS_URL}/maps/api/${service}/json?${query}`, { signal });
    if (!response.ok) throw response;
    return response.text();
  });
  return fieldOf(await orElse<unknown>(undefined, () => JSON.parse(answer)), field);
}

const joined = ({ latitude, longitude }: MapPoint) => `${latitude},${longitude}`;

export const placesOverHttp: Places = {
  search: (input, language) =>
    ask('place/textsearch', 'results', { language, types: 'address', input, query: input }).then(placesOf),
  complete: ({ input, radius, around, country }, language) =>
    ask('place/autocomplete', 'predictions', {
      language,
      input,
      radius,
      location: joined(around),
      components: country ? `country:${country}` : undefined,
    }).then(predictionsOf),
  detail: (placeid, language) => ask('place/details', 'result', { language, placeid }).then(placeOf),
  atAddress: ({ route, administrativeArea, postalCode, country }, language) => {
    const address = `route:${route}|administrative_area:${administrativeArea}|postal_code:${postalCode}`;
    const components = country ? `${address}|country:${country}` : address;
    return ask('geocode', 'results', { language, components }).then(placesOf);
  },
  atPoint: (point, language) => ask('geocode', 'results', { language, latlng: joined(point) }).then(placesOf),
};
