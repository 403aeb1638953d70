import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { orElse } from '@/device/outcomes';
import { position } from '@/device/phone/position';
import { waitAtMost } from '@/device/timeLimit';
import type { MapHandle } from '@/device/vendors/maps/mapTypes';
import type { MapPoint, MapRegion, Place, Prediction } from '@/device/vendors/maps/placeTypes';
import { t } from '@/i18n';
import { Toast } from '@/services/toast';

import { formatPlaceDetails } from '../../maps/formatPlaceDetails';
import { loadMaps } from '../../maps/loadMaps';
import { loadPostcodes } from '../../postcodes';
import { EMPTY_ADDRESS, type PostalAddress } from '../../state';
import { checkIfPermissionUndetermined, getCurrentLocation, transformPositionToRegion, type Asking } from './location';

const SETTLE_DELAY = 500;
/**
 * The finder doesn't look up so few Latin letters, because the customer is still typing. A Chinese place name is
 * complete with two or three characters.
 */
const TOO_SHORT = /^[ -\u024f]{0,3}$/;
/** Milliseconds. Without the postcode table, the place lacks its state, which the customer adds in the form. */
const POSTCODES_PATIENCE = 10_000;

export interface FinderView {
  readonly text: string;
  readonly predictions: readonly Prediction[];
  readonly isGeocoding: boolean;
  readonly isBusy: boolean;
  /** The last known position of the device. */
  readonly position?: MapRegion;
}

export const FIRST_VIEW: FinderView = { text: '', predictions: [], isGeocoding: false, isBusy: false };

export const shownPredictions = ({ text, predictions }: FinderView) => (text.length > 1 ? predictions : []);

interface FinderPage {
  draw: (view: FinderView) => void;
  /** Null where the page has no map. */
  map: () => MapHandle | null;
  isInFront: () => boolean;
  storeAddress: (address: Partial<PostalAddress>) => void;
  openForm: () => void;
}

type Maps = Awaited<ReturnType<typeof loadMaps>>;

/** Returns undefined if the look-up fails. Also loads the postcode table, which says in which state the place is. */
async function findPlace(ask: (maps: Maps) => Promise<Place | undefined>) {
  const postcodes = loadPostcodes();
  const place = await orElse(undefined, async () => ask(await loadMaps()));
  if (place) await waitAtMost(POSTCODES_PATIENCE, postcodes);
  return place;
}

/** Whether the map shows this point at its centre. A map stops a few pixels beside the point to which it was moved. */
function isCentredOn(point: MapPoint, centre: MapPoint | MapRegion) {
  const { latitudeDelta } = 'latitudeDelta' in centre ? centre : AppConfig.defaultLocation;
  return Math.hypot(point.latitude - centre.latitude, point.longitude - centre.longitude) < latitudeDelta / 200;
}

/** Begins runs, of which only the newest counts. Each run is a function that says whether it still counts. */
function createTurns(isWanted: () => boolean) {
  let last = 0;
  return () => {
    const turn = ++last;
    return () => turn === last && isWanted();
  };
}

/**
 * Turns the map's centre, the device's position or a typed text into the stored delivery address. Only the newest
 * look-up stores its address, and only while the map page is in front. On a later page, the customer may have confirmed
 * an address already.
 */
export function createAddressFinder(page: FinderPage) {
  const beginLookUp = createTurns(page.isInFront);
  // Finding the position can take long. It must not replace a place that the customer has chosen meanwhile.
  const beginChoice = createTurns(page.isInFront);
  let view = FIRST_VIEW;
  /** The text in the search box that belongs to the stored address. */
  let storedText = '';
  /** The point whose address the search box shows, and the look-up of that address. */
  let resolved: { point: MapPoint; done: Promise<void> } | undefined;
  let settling: { centre: MapPoint; timer: ReturnType<typeof setTimeout> } | undefined;
  let stopWatch: (() => void) | undefined;
  let hasMap = false;

  const show = (change: Partial<FinderView>) => page.draw((view = { ...view, ...change }));

  const follow = (point: MapPoint) => show({ position: transformPositionToRegion(point) });

  function stopWatching() {
    stopWatch?.();
    stopWatch = undefined;
  }

  function watchPosition() {
    stopWatching();
    stopWatch = position.watch(follow);
  }

  function forgetSettling() {
    clearTimeout(settling?.timer);
    settling = undefined;
  }

  /** Makes all earlier look-ups and choices obsolete, and begins a new look-up. */
  function takeOver(change?: Partial<FinderView>) {
    forgetSettling();
    beginChoice();
    show({ isGeocoding: false, isBusy: false, ...change });
    return beginLookUp();
  }

  function store(place: Place) {
    const address = formatPlaceDetails(place);
    if (address) page.storeAddress(address);
  }

  async function readAddressAt(point: MapPoint) {
    const counts = beginLookUp();
    show({ isGeocoding: true });
    const place = await findPlace(maps => maps.getFirstGeocodedAddress(point));
    if (!counts()) return;
    if (place) store(place);
    else page.storeAddress(EMPTY_ADDRESS);
    storedText = place?.formattedAddress ?? '';
    show({ text: storedText, predictions: [], isGeocoding: false });
  }

  function geocode(point: MapPoint) {
    forgetSettling();
    resolved = { point, done: readAddressAt(point) };
  }

  function moveTo(region: MapRegion) {
    geocode(region);
    page.map()?.moveTo(region);
  }

  /** Returns true if the position can't be read and the customer is still waiting for it. */
  async function requestPosition(asking: Asking) {
    const counts = beginChoice();
    const fix = await orElse(undefined, () => getCurrentLocation(asking));
    if (fix && page.isInFront()) {
      watchPosition();
      follow(fix);
    }
    if (!counts()) return false;
    show({ isBusy: false });
    if (view.position) moveTo(view.position);
    // Without a position, the map stays where it is. Look up an address only if there is none yet.
    else if (page.map() && !resolved) geocode(AppConfig.defaultLocation);
    return !fix;
  }

  async function pick({ id }: Prediction) {
    const counts = takeOver();
    const place = await findPlace(maps => maps.fetchPlaceDetail(id));
    if (!place || !counts()) return;
    store(place);
    storedText = place.formattedAddress;
    show({ text: storedText, predictions: [] });
    if (place.region && page.map()) moveTo(place.region);
  }

  return {
    pick,

    /** When the customer comes back to this page, Android draws the map anew and reports it again. */
    async mapIsReady() {
      if (hasMap) return;
      hasMap = true;
      await requestPosition({ noPrompt: true });
    },

    mapHasSettled(centre: MapPoint | MapRegion) {
      forgetSettling();
      if (!page.isInFront() || (resolved && isCentredOn(resolved.point, centre))) return;
      settling = { centre, timer: setTimeout(() => geocode(centre), SETTLE_DELAY) };
    },

    async type(text: string) {
      const counts = takeOver({ text, ...(!text && { predictions: [] }) });
      if (TOO_SHORT.test(text)) return;
      const predictions = await orElse(undefined, async () => (await loadMaps()).autocompleteLocations(text));
      if (predictions && counts()) show({ predictions });
    },

    async pickFirst() {
      const [first] = shownPredictions(view);
      if (first) await pick(first);
    },

    async searchIsFocused() {
      if (platform.isPhone && (await checkIfPermissionUndetermined())) await requestPosition({ noPrompt: false });
    },

    async goToPosition() {
      const counts = takeOver({ isBusy: true });
      const mustAsk = await checkIfPermissionUndetermined();
      if (!counts()) return;
      if (!mustAsk && view.position) {
        show({ isBusy: false });
        moveTo(view.position);
      } else if (await requestPosition({ noPrompt: false })) {
        Toast.showError(t('SignUp.DeliveryMap.noPosition'));
      }
    },

    /** Opens the address form, even if the look-ups fail. */
    async next() {
      const stays = beginChoice();
      show({ isBusy: true });
      // The customer has just dragged the map, so the box still shows the address of the earlier centre.
      if (settling) geocode(settling.centre);
      if (view.isGeocoding) await resolved?.done;
      if (!stays()) return;

      const { text } = view;
      const counts = beginLookUp();
      const place = await findPlace(async maps => {
        const [found] = text ? await maps.fetchLocations(text) : [];
        return found && maps.fetchPlaceDetail(found.id);
      });
      if (!stays()) return;
      if (counts()) {
        if (place) store(place);
        // The typed place is unknown. Clear the earlier address, or the form would show it for this place.
        else if (text !== storedText) page.storeAddress(EMPTY_ADDRESS);
        storedText = text;
      }
      takeOver();
      page.openForm();
    },

    skip() {
      takeOver();
      page.storeAddress(EMPTY_ADDRESS);
      page.openForm();
    },

    /** Another page covers the map, or the map closes. The phone needn't watch the position for that long. */
    leave() {
      takeOver();
      stopWatching();
    },

    comeBack() {
      if (view.position) watchPosition();
    },
  };
}

export type AddressFinder = ReturnType<typeof createAddressFinder>;
