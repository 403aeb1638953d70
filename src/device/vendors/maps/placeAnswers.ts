import type { AddressComponent, MapRegion, Place, Prediction } from './placeTypes';

/** The height and width of the area to show for a place that has no viewport, in degrees. */
const STREET_DELTA = 0.003;

/** Reads a field of an answer. Where the web services have a plain field, the script library has a method. */
export function fieldOf(source: unknown, name: string): unknown {
  const value: unknown = typeof source === 'object' && source !== null ? Reflect.get(source, name) : undefined;
  return typeof value === 'function' ? value.call(source) : value;
}

const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

function textOf(source: unknown, name: string) {
  const value = fieldOf(source, name);
  return typeof value === 'string' ? value : '';
}

function regionOf(geometry: unknown): MapRegion | undefined {
  const location = fieldOf(geometry, 'location');
  const [latitude, longitude] = [fieldOf(location, 'lat'), fieldOf(location, 'lng')];
  if (typeof latitude !== 'number' || typeof longitude !== 'number') return undefined;

  const viewport = fieldOf(geometry, 'viewport');
  const northEast = fieldOf(viewport, 'northeast') ?? fieldOf(viewport, 'getNorthEast');
  const southWest = fieldOf(viewport, 'southwest') ?? fieldOf(viewport, 'getSouthWest');
  const span = (axis: string) => Number(fieldOf(northEast, axis)) - Number(fieldOf(southWest, axis)) || STREET_DELTA;
  return { latitude, longitude, latitudeDelta: span('lat'), longitudeDelta: span('lng') };
}

const componentOf = (given: unknown): AddressComponent => ({
  longName: textOf(given, 'long_name'),
  shortName: textOf(given, 'short_name'),
  types: listOf(fieldOf(given, 'types')),
});

export function placeOf(given: unknown): Place | undefined {
  if (!given) return undefined;
  const components = fieldOf(given, 'address_components');
  return {
    id: textOf(given, 'place_id'),
    formattedAddress: textOf(given, 'formatted_address'),
    components: Array.isArray(components) ? components.map(componentOf) : undefined,
    region: regionOf(fieldOf(given, 'geometry')),
  };
}

export const placesOf = (given: unknown) => listOf(given).flatMap(entry => placeOf(entry) ?? []);

export const predictionsOf = (given: unknown): Prediction[] =>
  listOf(given).map(entry => ({ id: textOf(entry, 'place_id'), description: textOf(entry, 'description') }));
