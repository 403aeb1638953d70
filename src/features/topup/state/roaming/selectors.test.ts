import { lineOf, storeWithLines } from '@test/lines';
import { aBundle, namesOf } from '@test/records';

import { AppConfig } from '@/config';
import type { Country, IddZone } from '@/config/countries';
import { fetchUsagesSuccess } from '@/features/dashboard/state';
import { fetchLoyaltyUsageSuccess, setLoyaltyType, type RewardType } from '@/features/loyalty/state';
import type { UsageBucket } from '@/platform';

import {
  canBuySelectedRoamingPackageSelector,
  canClaimStampSelector,
  isBuyingSecondPass,
  roamingPackageSelector,
  roamingStampSelector,
  selectedRoamingPackageSelector,
  setRoamingBundles,
  setRoamingCountry,
  setRoamingDays,
} from '..';

const CATALOGUE = {
  passes: ['OMBREL_ROAMING_ZONEA_1', 'OMBREL_ROAMING_ZONEC_7', 'OMBREL_ROAMING_ZONED_1'].map(name => aBundle(name)),
  older: ['TZRLH', 'TZRLH2', 'TZRLH3_7', 'TZRLH4', 'KORLH', 'KORLH2', 'TZROAMING3', 'TZROAMING1'].map(name =>
    aBundle(name),
  ),
};

function travellingTo(country: Omit<Country, 'id'>) {
  const store = storeWithLines(lineOf('line'));
  store.dispatch(setRoamingBundles(CATALOGUE));
  store.dispatch(setRoamingCountry({ id: 'XYZ', name: 'Somewhere', ...country }));
  return store;
}

const held = (label: string, status: UsageBucket['status'] = 'PENDING_ROAMING') => [{ label, status, currentValue: 1 }];

afterEach(() => jest.restoreAllMocks());

it.each<[Omit<Country, 'id'>, boolean, string[]]>([
  [{ iddZone: 'A' }, false, ['OMBREL_ROAMING_ZONEA_1']],
  [{ iddZone: 'B' }, false, ['TZRLH2']],
  [{ iddZone: 'C', callFromAbroad: 'ROAM_LIKE_HOME_ZONE_A' }, false, ['OMBREL_ROAMING_ZONEC_7', 'TZRLH3_7']],
  [{ iddZone: 'D', callFromAbroad: 'ZONE_1' }, false, ['OMBREL_ROAMING_ZONED_1', 'TZRLH4']],
  [{ iddZone: 'D', callFromAbroad: 'ZONE_1' }, true, ['TZROAMING1']],
  [{ iddZone: 'D', callFromAbroad: 'ZONE_2' }, true, []],
  [{ iddZone: 'D', callFromAbroad: 'ZONE_5' }, true, ['OMBREL_ROAMING_ZONED_1', 'TZRLH4']],
  [{ callFromAbroad: 'ZONE_3' }, false, []],
])('a country of %j, with packages out of zone %s, is offered %j', (country, flag, names) => {
  jest.replaceProperty(AppConfig, 'enableOutOfZoneRoaming', flag);
  expect(namesOf(roamingPackageSelector(travellingTo(country).getState()))).toEqual(names);
});

it('never takes the pass of an earlier country for the chosen one', () => {
  const store = travellingTo({ iddZone: 'B' });
  store.dispatch(setRoamingDays('TZRLH2'));
  expect(selectedRoamingPackageSelector(store.getState())?.name).toBe('TZRLH2');

  store.dispatch(setRoamingCountry({ id: 'THA', name: 'Thailand', iddZone: 'A' }));
  expect(selectedRoamingPackageSelector(store.getState())).toBeUndefined();
});

it.each<[string, UsageBucket['status'], IddZone]>([
  ['RLH_3', 'PENDING_ROAMING', 'A'],
  ['ROAMING_ZONEA_DATA_CREDIT', 'ROAMING', 'A'],
  ['RLH2_7', 'PENDING_ROAMING', 'B'],
  ['RLH3', 'PENDING_ROAMING', 'C'],
  ['RLH4_15', 'ROAMING', 'D'],
  ['ROAMING_ZONED_DATA_CREDIT', 'PENDING_ROAMING', 'D'],
])('the pass %s (%s) counts only for zone %s, and blocks a second one until it has started', (label, status, zone) => {
  for (const iddZone of ['A', 'B', 'C', 'D'] as const) {
    const store = travellingTo({ iddZone });
    store.dispatch(fetchUsagesSuccess(held(label, status)));
    expect([
      iddZone,
      isBuyingSecondPass(store.getState()),
      canBuySelectedRoamingPackageSelector(store.getState()),
    ]).toEqual([iddZone, iddZone === zone, iddZone !== zone || status === 'ROAMING']);
  }
});

it.each<[RewardType, string, string[], boolean]>([
  ['RLH', 'RLH2', ['KORLH'], true],
  ['RLH2', 'RLH2', ['KORLH2'], false],
  ['RLH3', 'ROAMING_ZONEC_DATA_CREDIT', [], false],
  ['RLH3', 'ROAMING_ZONED_DATA_CREDIT', [], true],
])(
  'the stamp card %s, if the pass %s has not started yet, offers %j and can be claimed: %s',
  (card, label, names, canClaim) => {
    const store = travellingTo({});
    store.dispatch(setLoyaltyType(card));
    store.dispatch(fetchLoyaltyUsageSuccess(held(label)));
    expect([namesOf(roamingStampSelector(store.getState())), canClaimStampSelector(store.getState())]).toEqual([
      names,
      canClaim,
    ]);
  },
);
