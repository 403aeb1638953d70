import type { FastifyInstance } from 'fastify';

import { americanStreet, ownStreet, samplePlaces, type Place, type Point } from '../data/places';
import { queryParameter, text } from '../input';
import type { World } from '../world';

const KILOMETRES_PER_DEGREE = 111;
const REACH_IN_KILOMETRES = 50;
const MOST_PREDICTIONS = 5;

/** The places made for texts that fit no sample. */
const ownStreets = (): Place[] => [];

const holds = (whole: string, part: string) => whole.toLowerCase().includes(part.trim().toLowerCase());

const partOf = (place: Place, type: string) => place.address_components.find(({ types }) => types.includes(type));

const isIn = (country: string, place: Place) =>
  !country || partOf(place, 'country')?.short_name === country.toUpperCase();

const kilometresBetween = (a: Point, b: Point) => Math.hypot(a.lat - b.lat, a.lng - b.lng) * KILOMETRES_PER_DEGREE;

/**
 * Imitates the maps provider's script library, which asks the routes below. Like the real one, it isn't ready yet when it
 * has loaded: it then calls the function named in its address, and adds its classes part by part.
 */
const LIBRARY = `(() => {
  const address = new URL(document.currentScript.src);
  const root = new URL('api/', address);
  const ask = (service, query) =>
    fetch(new URL(service + '/json?' + new URLSearchParams(query), root))
      .then(answer => answer.json())
      .catch(() => ({}));
  class LatLng {
    constructor(lat, lng) {
      Object.assign(this, { lat: () => lat, lng: () => lng, toString: () => lat + ',' + lng });
    }
  }
  const at = ({ lat, lng }) => new LatLng(lat, lng);
  const placeOf = ({ geometry: { location, viewport }, ...place }) => ({
    ...place,
    geometry: {
      location: at(location),
      viewport: { getNorthEast: () => at(viewport.northeast), getSouthWest: () => at(viewport.southwest) },
    },
  });
  class Geocoder {
    geocode({ location, componentRestrictions: parts }, answer) {
      const components = () =>
        'route:' + parts.route + '|postal_code:' + parts.postalCode + '|country:' + (parts.country ?? '');
      ask('geocode', location ? { latlng: location } : { components: components() })
        .then(({ results }) => answer(results ? results.map(placeOf) : null));
    }
  }
  class AutocompleteService {
    getPlacePredictions({ input, componentRestrictions: only }, answer) {
      ask('place/autocomplete', { input, ...(only && { components: 'country:' + only.country }) })
        .then(({ predictions }) => answer(predictions ?? null));
    }
  }
  class PlacesService {
    getDetails({ placeId }, answer) {
      ask('place/details', { placeid: placeId }).then(({ result }) => answer(result ? placeOf(result) : null));
    }
  }
  const maps = {};
  const parts = {
    core: { LatLng },
    maps: { Map: class {} },
    geocoding: { Geocoder },
    places: { places: { AutocompleteService, PlacesService } },
  };
  window.google = { maps };
  setTimeout(() => {
    maps.importLibrary = async name => void Object.assign(maps, parts[name]);
    window[address.searchParams.get('callback')]();
  });
})();`;

export function mapRoutes(app: FastifyInstance, world: World) {
  const samples = samplePlaces();
  const allPlaces = () => [...samples, ...world.own(ownStreets)];

  function find(wanted: string, fits = (place: Place) => holds(place.formatted_address, wanted)) {
    if (!wanted.trim() || holds(wanted, 'nowhere')) return [];
    const found = samples.filter(fits);
    if (found.length > 0) return found;

    const own = world.own(ownStreets);
    const isKnown = (place: Place) => [place.formatted_address, partOf(place, 'route')?.long_name].includes(wanted);
    if (!own.some(isKnown)) own.push(ownStreet(wanted, own.length));
    return own.filter(isKnown);
  }

  function nearest(latlng: string) {
    const [lat = NaN, lng = NaN] = latlng.split(',').map(Number);
    const distanceOf = (place: Place) => kilometresBetween(place.geometry.location, { lat, lng });
    return allPlaces()
      .filter(place => distanceOf(place) <= REACH_IN_KILOMETRES)
      .sort((a, b) => distanceOf(a) - distanceOf(b))
      .slice(0, 1);
  }

  app.get('/api/place/textsearch/json', request => ({
    results: find(text(queryParameter(request, 'query') ?? queryParameter(request, 'input'), 'query')),
  }));

  app.get('/api/place/autocomplete/json', request => {
    const country = queryParameter(request, 'components')?.replace('country:', '') ?? '';
    const predictions = find(text(queryParameter(request, 'input'), 'input'))
      .filter(place => isIn(country, place))
      .map(place => ({ place_id: place.place_id, description: place.formatted_address }));
    return { predictions: predictions.slice(0, MOST_PREDICTIONS) };
  });

  app.get('/api/place/details/json', request => ({
    result: allPlaces().find(place => place.place_id === queryParameter(request, 'placeid')),
  }));

  app.get('/api/geocode/json', request => {
    const latlng = queryParameter(request, 'latlng');
    if (latlng) return { results: nearest(latlng) };
    const components = text(queryParameter(request, 'components'), 'components');
    const partNamed = (name: string) => components.match(new RegExp(`(?:^|\\|)${name}:([^|]*)`))?.[1] ?? '';
    const [street, postcode, country] = [partNamed('route'), partNamed('postal_code'), partNamed('country')];
    const isHere = (place: Place) => isIn(country, place) && holds(street, partOf(place, 'route')?.long_name ?? '');
    const results = find(street, isHere);
    const isAlsoAbroad = !country && /^\d{5}$/.test(postcode);
    return { results: isAlsoAbroad ? [americanStreet(street, postcode), ...results] : results };
  });

  app.get('/library.js', (_, reply) => reply.type('text/javascript').send(LIBRARY));
}
