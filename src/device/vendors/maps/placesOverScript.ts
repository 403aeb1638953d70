import { AppConfig } from '@/config';

import { NoAnswerInTime, waitAtMost } from '../../timeLimit';
import { placeOf, placesOf, predictionsOf } from './placeAnswers';
import { LOOK_UP_PATIENCE, placesOverHttp } from './placesOverHttp';
import type { MapPoint, Places } from './placeTypes';

type Service = (request: object, answer: (result: unknown) => void) => unknown;

/** The part of the provider's script library that the app uses. */
interface MapsLibrary {
  importLibrary: (name: string) => Promise<unknown>;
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
    onMapsReady?: () => void;
  }
}

let loading: Promise<MapsLibrary> | undefined;
let placesMap: object | undefined;

/** The script is ready only when it calls the function named in its address, some time after its "load" event. */
function addScript(address: string) {
  return new Promise<MapsLibrary>((resolve, reject) => {
    const src = new URL(address, location.href);
    src.searchParams.set('callback', 'onMapsReady');
    const script = Object.assign(document.createElement('script'), { src: src.href });
    window.onMapsReady = () => window.google?.maps && resolve(window.google.maps);
    script.onload = script.onerror = () => {
      if (window.google?.maps) return;
      script.remove();
      reject(new Error('The maps library was not loaded'));
    };
    document.head.append(script);
  });
}

/** If this fails, the next look-up tries again. */
async function loadLibrary(address: string) {
  try {
    const maps = window.google?.maps ?? (await addScript(address));
    // Each part adds its classes to `maps`.
    await Promise.all(['core', 'maps', 'geocoding', 'places'].map(part => maps.importLibrary(part)));
    return maps;
  } catch (error) {
    loading = undefined;
    throw error;
  }
}

type Send = (maps: MapsLibrary, answer: (result: unknown) => void) => unknown;

/** Loads the library for the first look-up. */
async function lookUp(address: string, send: Send) {
  const maps = await (loading ??= loadLibrary(address));
  const result = await new Promise<unknown>((resolve, reject) => {
    void Promise.resolve(send(maps, resolve)).catch(reject);
  });
  return { result };
}

async function ask(send: Send) {
  if (!AppConfig.MAPS_SCRIPT_URL) throw new Error('This build has no MAPS_SCRIPT_URL');
  const answer = await waitAtMost(LOOK_UP_PATIENCE, lookUp(AppConfig.MAPS_SCRIPT_URL, send));
  if (!answer) throw new NoAnswerInTime();
  return answer.result;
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
