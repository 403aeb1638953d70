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
const SHORTEST_QUERY = 4;
/** A place without its state is better than none: the form asks for what is missing. */
const POSTCODES_PATIENCE = 10_000;

export interface FinderView {
  readonly text: string;
  readonly predictions: readonly Prediction[];
  readonly isGeocoding: boolean;
  readonly isBusy: boolean;
  /** Where the device was seen last. */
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

/** Gives nothing when it fails. The postcode table, which names a place's state, is read beside it. */
async function findPlace(ask: (maps: Maps) => Promise<Place | undefined>) {
  const postcodes = loadPostcodes();
  const place = await orElse(undefined, async () => ask(await loadMaps()));
  if (place) await waitAtMost(POSTCODES_PATIENCE, postcodes);
  return place;
}

/** A map comes to rest a few pixels beside the point that it was sent to. */
function isCentredOn(point: MapPoint, centre: MapPoint | MapRegion) {
  const { latitudeDelta } = 'latitudeDelta' in centre ? centre : AppConfig.defaultLocation;
  return Math.hypot(point.latitude - centre.latitude, point.longitude - centre.longitude) < latitudeDelta / 200;
}

/** Of the runs that it has begun, only the last one counts. */
function createTurns(isWanted: () => boolean) {
  let last = 0;
  return () => {
    const turn = ++last;
    return () => turn === last && isWanted();
  };
}

/**
 * Turns the map's centre, the device's position or a typed text into the stored delivery address.
 * Only the newest look-up writes, and none while the page isn't in front: the address may be confirmed by then.
 */
export function createAddressFinder(page: FinderPage) {
  const beginLookUp = createTurns(page.isInFront);
  // A fix can take long, and must not undo what the customer has chosen meanwhile.
  const beginChoice = createTurns(page.isInFront);
  let view = FIRST_VIEW;
  /** What the box says of the stored address. */
  let storedText = '';
  /** The point of the address in the box, and the look-up that puts it there. */
  let resolved: { point: MapPoint; done: Promise<void> } | undefined;
  let settling: { centre: MapPoint; timer: ReturnType<typeof setTimeout> } | undefined;
  let stopWatch: (() => void) | undefined;

  const show = (change: Partial<FinderView>) => page.draw((view = { ...view, ...change }));

  function forgetSettling() {
    clearTimeout(settling?.timer);
    settling = undefined;
  }

  /** Drops whatever is under way. */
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

  /** Answers whether the customer still waits for a position that can't be had. */
  async function requestPosition(asking: Asking) {
    const counts = beginChoice();
    const fix = await orElse(undefined, () => getCurrentLocation(asking));
    if (fix && page.isInFront()) {
      const follow = (point: MapPoint) => show({ position: transformPositionToRegion(point) });
      stopWatch?.();
      stopWatch = position.watch(follow);
      follow(fix);
    }
    if (!counts()) return false;
    show({ isBusy: false });
    if (view.position) moveTo(view.position);
    // Without a position the map stays where it is, and an address that was found there stays too.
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

    async mapIsReady() {
      await requestPosition({ noPrompt: true });
    },

    mapHasSettled(centre: MapPoint | MapRegion) {
      forgetSettling();
      if (!page.isInFront() || (resolved && isCentredOn(resolved.point, centre))) return;
      settling = { centre, timer: setTimeout(() => geocode(centre), SETTLE_DELAY) };
    },

    async type(text: string) {
      const counts = takeOver({ text, ...(!text && { predictions: [] }) });
      if (text.length < SHORTEST_QUERY) return;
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

    /** Goes on whatever the look-ups give. */
    async next() {
      const stays = beginChoice();
      show({ isBusy: true });
      // The box may still hold the address from before the last drag.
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
        // Nobody knows the typed place, and the address of an earlier one must not stand for it.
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

    leave: () => void takeOver(),

    close() {
      takeOver();
      stopWatch?.();
    },
  };
}

export type AddressFinder = ReturnType<typeof createAddressFinder>;
