/*
 * Fixes how labels are read: which zone they name, which pack code they give, and when a roaming
 * label without a zone (null) differs from one that isn't roaming (false).
 */
import {
  extractIddZone,
  extractIddZoneFromArrayElements,
  extractRoamingZone,
  extractRoamingZoneFromArrayElements,
  rlhPackZone,
} from './zones';

// The service must start a word, so `TZIDDVOICEA` has no zone, and a capital letter must follow it
// directly, so `IDDVOICE_CREDIT` has none either.
it.each([
  ['IDDVOICEA', 'A'],
  ['IDDSMSB_CREDIT', 'B'],
  ['bundle IDDDATAC', 'C'],
  ['TZIDDVOICEA', null],
  ['IDDVOICE_CREDIT', null],
  ['IDDMMSA', null],
])('reads the zone of international calls in %s as %s', (label, zone) => {
  expect(extractIddZone(label)).toBe(zone);
});

it.each([
  ['RLH', 'A'],
  ['RLH2', 'B'],
  ['RLH3_*', 'C'],
  ['RLH4', false],
  ['ROAMING_DATA_G12', '12'],
  ['ROAMING_DATA', null],
  ['DATA_G2', false],
])('reads the roaming zone in %s as %s', (label, zone) => {
  expect(extractRoamingZone(label)).toBe(zone);
});

// The search stops at the first label that names the service, even if that one has no zone: `IDD`
// gives null although `IDDVOICEA` follows.
it.each([
  [['DATA', 'IDDSMSB', 'RLH2'], 'B', 'B'],
  [['IDD', 'IDDVOICEA', 'ROAMING', 'RLH'], null, null],
  [['DATA'], null, false],
])('lets the first of %j that names the service decide', (types, iddZone, roamingZone) => {
  const items = types.map(type => ({ type }));
  expect(extractIddZoneFromArrayElements(items, 'type')).toBe(iddZone);
  expect(extractRoamingZoneFromArrayElements(items, 'type')).toBe(roamingZone);
});

it.each([
  [{ type: 'RLH', value: '7' }, 'TZRLH_7'],
  [{ type: 'RLH2', value: '3' }, 'TZRLH2_3'],
  [{ type: 'RLH', value: '1' }, 'TZRLH'],
  [{ type: 'DATA', value: '7' }, false],
])('builds the code of the pack %j', (item, code) => {
  expect(rlhPackZone([item], 'type')).toBe(code);
});
