import { AppConfig } from '@/config';

import { placeOf, placesOf, predictionsOf } from './placeAnswers';
import { placesOverHttp } from './placesOverHttp';
import type { MapPoint, Places } from './placeTypes';

type Service = (request: object, answer: (result: unknown) => void) => unknown;

/** The part of the provider's script library that the app uses. */
interface MapsLibrary {
  LatLng: new (latitude: number, longitude: number) => object;
  Map: new (element: HTMLElement) => object;
  Geocoder: new () => { geocode: Service };
  places: {
    AutocompleteService: new () => { getPlacePredictions: Service };
    PlacesService: new (map: object) => { getDetails: Service };
  };
}

declare global {
  interface Window {
    google?: { maps?: MapsLibrary };
  }
}

let loading: Promise<MapsLibrary> | undefined;
let placesMap: object | undefined;

function addScript(address: string) {
  return new Promise<MapsLibrary>((resolve, reject) => {
    const script = Object.assign(document.createElement('script'), { src: address });
    script.onload = script.onerror = () => {
      if (window.google?.maps) return resolve(window.google.maps);
      script.remove();
      loading = undefined;
      reject(new Error('The maps library was not loaded'));
    };
    document.head.append(script);
  });
}

/** Loads the library for the first look-up. If that fails, the next look-up tries again. */
async function ask(send: (maps: MapsLibrary, answer: (result: unknown) => void) => unknown) {
  if (!AppConfig.MAPS_SCRIPT_URL) throw new Error('This build has no MAPS_SCRIPT_URL');
  const maps = await (loading ??= addScript(AppConfig.MAPS_SCRIPT_URL));
  return new Promise<unknown>((resolve, reject) => void Promise.resolve(send(maps, resolve)).catch(reject));
}

/** The library offers place details only through a map, so this creates a hidden one. */
function detailsService(maps: MapsLibrary) {
  const element = () => Object.assign(document.createElement('div'), { id: 'placesMap', hidden: true });
  placesMap ??= new maps.Map(document.body.appendChild(element()));
  return new maps.places.PlacesService(placesMap);
}

const positionOf = (maps: MapsLibrary, { latitude, longitude }: MapPoint) => new maps.LatLng(latitude, longitude);

export const placesOverScript: Places = {
  search: placesOverHttp.search,
  complete: ({ input, radius, around, country }, language) =>
    ask((maps, answer) => {
      const request = { language, input, radius, location: positionOf(maps, around) };
      const restriction = country && { componentRestrictions: { country } };
      return new maps.places.AutocompleteService().getPlacePredictions({ ...request, ...restriction }, answer);
    }).then(predictionsOf),
  detail: (placeId, language) =>
    ask((maps, answer) => detailsService(maps).getDetails({ language, placeId }, answer)).then(placeOf),
  atAddress: (componentRestrictions, language) =>
    ask((maps, answer) => new maps.Geocoder().geocode({ language, componentRestrictions }, answer)).then(placesOf),
  atPoint: (point, language) =>
    ask((maps, answer) => new maps.Geocoder().geocode({ language, location: positionOf(maps, point) }, answer)).then(
      placesOf,
    ),
};
