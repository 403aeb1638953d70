import { preview } from '@/device/standIns/preview';
import type { MapPoint, Place } from '@/device/vendors/maps/placeTypes';
import { callsTo } from '@test/device';

import { EMPTY_ADDRESS } from '../../state';
import { createAddressFinder, FIRST_VIEW, shownPredictions } from './addressFinder';
import { checkLocationPermission, getCurrentLocation } from './location';

const mockMaps = {
  getFirstGeocodedAddress: jest.fn(),
  autocompleteLocations: jest.fn(),
  fetchLocations: jest.fn(),
  fetchPlaceDetail: jest.fn(),
};
jest.mock('../../maps/loadMaps', () => ({ loadMaps: async () => mockMaps }));
const mockLoadPostcodes = jest.fn(async () => {});
jest.mock('../../postcodes', () => ({
  loadPostcodes: () => mockLoadPostcodes(),
  findPostcode: () => ({ found: false }),
}));

const at = (latitude: number): MapPoint => ({ latitude, longitude: 101 });

const place = (street: string): Place => ({
  id: street,
  formattedAddress: street,
  components: [{ longName: street, shortName: street, types: ['route'] }],
  region: { ...at(9), latitudeDelta: 0.002, longitudeDelta: 0.002 },
});

/** A promise that the test resolves with `give`. */
function late<Answer>() {
  let give = (_: Answer) => {};
  return { answer: new Promise<Answer>(resolve => (give = resolve)), give: (answer: Answer) => give(answer) };
}

const pass = (milliseconds = 0) => jest.advanceTimersByTimeAsync(milliseconds);

function open() {
  const page = { view: FIRST_VIEW, isInFront: true, streets: new Array<string | undefined>(), openForm: jest.fn() };
  const finder = createAddressFinder({
    draw: view => (page.view = view),
    map: () => ({ moveTo: region => finder.mapHasSettled(region) }),
    isInFront: () => page.isInFront,
    storeAddress: ({ street1 }) => page.streets.push(street1),
    openForm: page.openForm,
  });
  return { page, finder };
}

beforeEach(() => {
  jest.useFakeTimers();
  mockMaps.getFirstGeocodedAddress.mockReset().mockImplementation(async point => place(`Jalan ${point.latitude}`));
  mockMaps.autocompleteLocations.mockReset().mockImplementation(async text => [{ id: text, description: text }]);
  mockMaps.fetchLocations.mockReset().mockImplementation(async text => [place(text)]);
  mockMaps.fetchPlaceDetail.mockReset().mockImplementation(async id => place(id));
});
afterEach(() => jest.useRealTimers());

test('of two geocodings only the newer is stored, even if the older ends last', async () => {
  const { page, finder } = open();
  const first = late<Place>();
  mockMaps.getFirstGeocodedAddress.mockReturnValueOnce(first.answer);
  for (const latitude of [1, 2]) {
    finder.mapHasSettled(at(latitude));
    await pass(500);
  }
  first.give(place('Old'));
  await pass();
  expect(page.streets).toEqual(['Jalan 2']);
  expect(page.view).toMatchObject({ text: 'Jalan 2', isGeocoding: false });
});

test('nothing is stored while another page is in front', async () => {
  const { page, finder } = open();
  const answer = late<Place>();
  mockMaps.getFirstGeocodedAddress.mockReturnValueOnce(answer.answer);
  finder.mapHasSettled(at(1));
  await pass(500);
  page.isInFront = false;
  answer.give(place('Late'));
  finder.mapHasSettled(at(2));
  await pass(500);
  expect(page.streets).toEqual([]);
});

test('a point without an address empties the box and the stored address', async () => {
  const { page, finder } = open();
  await finder.type('Jal');
  mockMaps.getFirstGeocodedAddress.mockRejectedValue(new Error('none'));
  finder.mapHasSettled(at(1));
  await pass(500);
  expect([page.view.text, page.streets]).toEqual(['', [EMPTY_ADDRESS.street1]]);
});

test('suggestions appear from the fourth character on, and a late answer brings none into a cleared box', async () => {
  const { page, finder } = open();
  await finder.type('Jal');
  expect(mockMaps.autocompleteLocations).not.toHaveBeenCalled();
  await finder.type('Jala');
  expect(shownPredictions(page.view)).toHaveLength(1);
  await finder.type('槟城');
  expect(mockMaps.autocompleteLocations).toHaveBeenLastCalledWith('槟城');

  const answer = late<unknown>();
  mockMaps.autocompleteLocations.mockReturnValueOnce(answer.answer);
  void finder.type('Jalan');
  await finder.type('');
  answer.give([{ id: 'late', description: 'late' }]);
  await finder.type('Lo');
  await pass();
  expect(shownPredictions(page.view)).toEqual([]);
});

test('neither "Next" nor the search key takes a suggestion that is not shown', async () => {
  const { page, finder } = open();
  await finder.type('Jalan Lama');
  await finder.type('J');
  await finder.pickFirst();
  await finder.next();
  expect(page.streets).toEqual(['J']);
});

test('a picked place is geocoded once, and a later position fix does not replace it', async () => {
  const { page, finder } = open();
  const fix = late<MapPoint>();
  preview.answers['position.current'] = fix.answer;
  void finder.mapIsReady();
  await finder.type('Jalan Baru');
  await finder.pickFirst();
  fix.give(at(4));
  await pass(1000);
  expect(page.streets).toEqual(['Jalan Baru', 'Jalan 9']);
  expect(page.view.predictions).toEqual([]);
});

test('a map that is drawn anew keeps the place that the customer has chosen', async () => {
  const { page, finder } = open();
  preview.answers['position.current'] = at(4);
  await finder.mapIsReady();
  await pass();
  await finder.type('Jalan Baru');
  await finder.pickFirst();
  await pass();
  page.isInFront = false;
  finder.leave();
  page.isInFront = true;
  await finder.mapIsReady();
  await pass(1000);
  expect(page.streets).toEqual(['Jalan 4', 'Jalan Baru', 'Jalan 9']);
});

test('"Next" right after a drag takes the new centre, and goes on when the search fails', async () => {
  const { page, finder } = open();
  finder.mapHasSettled(at(1));
  await pass(500);
  finder.mapHasSettled(at(2));
  mockMaps.fetchLocations.mockRejectedValue(new Error('down'));
  await finder.next();
  expect(page.streets).toEqual(['Jalan 1', 'Jalan 2']);
  expect(page.openForm).toHaveBeenCalledTimes(1);
  expect(page.view.isBusy).toBe(false);
});

test('"Next" goes on with the place when the postcode table never loads', async () => {
  const { page, finder } = open();
  await finder.type('Jalan Baru');
  mockLoadPostcodes.mockReturnValueOnce(new Promise(() => {}));
  void finder.next();
  await pass(10_000);
  expect(page.streets).toEqual(['Jalan Baru']);
  expect(page.openForm).toHaveBeenCalledTimes(1);
});

test('an unknown typed place clears the earlier address', async () => {
  const { page, finder } = open();
  finder.mapHasSettled(at(1));
  await pass(500);
  mockMaps.fetchLocations.mockResolvedValue([]);
  await finder.next();
  expect(page.streets).toEqual(['Jalan 1']);
  await finder.type('Lot 7');
  await finder.next();
  expect(page.streets).toEqual(['Jalan 1', EMPTY_ADDRESS.street1]);
});

test('the position is watched only while the map is in front', async () => {
  const { finder } = open();
  const watches = () => callsTo('position.watch').length - callsTo('position.stopWatch').length;
  finder.comeBack();
  expect(watches()).toBe(0);
  await finder.mapIsReady();
  expect(watches()).toBe(1);
  finder.leave();
  expect(watches()).toBe(0);
  finder.comeBack();
  expect(watches()).toBe(1);
});

test.each([
  ['granted', true, true, 0],
  ['unavailable', true, false, 0],
  ['unavailable', false, true, 1],
  ['denied', true, true, 1],
  ['blocked', true, true, 1],
  ['limited', false, false, 0],
])('the status "%s" with noPrompt %s gives %s', async (status, noPrompt, isAllowed, requests) => {
  preview.answers['position.permission'] = status;
  expect(await checkLocationPermission({ noPrompt })).toBe(isAllowed);
  expect(callsTo('position.requestPermission')).toHaveLength(requests);
});

test('the wait for the position ends after 20 seconds', async () => {
  preview.answers['position.current'] = late().answer;
  const outcome = expect(getCurrentLocation({ noPrompt: true })).rejects.toThrow('in time');
  await pass(20_000);
  await outcome;
});
