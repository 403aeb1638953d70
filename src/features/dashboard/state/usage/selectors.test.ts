/*
 * Checks how the selectors sort usage buckets into overlapping groups. The tests put buckets into
 * a store through `fetchUsagesSuccess` and read the selectors' results, so the reducer is covered
 * too.
 */
import type { UsageBucket } from '@/platform';
import { lineOf, storeWithLines } from '@test/lines';

import {
  basePlanSelector,
  fetchUsagesSuccess,
  hotspotUsagesSelector,
  IDDPackageUsagesSelector,
  roamingPackageUsagesSelector,
  sachetUsagesSelector,
  totalAddOnSelector,
  usagesSelector,
} from '..';

/**
 * `currentValue` is filled in here because none of the selectors under test depends on it.
 * `renewalStatus` decides whether the line counts as off.
 */
function stateWith(buckets: Omit<UsageBucket, 'currentValue'>[], renewalStatus = 'ON') {
  const store = storeWithLines(lineOf('a', { renewalStatus }));
  store.dispatch(fetchUsagesSuccess(buckets.map(bucket => ({ ...bucket, currentValue: 1 }))));
  return store.getState();
}

// `ROAMING_ZONEA_DATA_CREDIT` is in the plan through its ending, and among the international
// packages because their pattern takes roaming too. `ROAMING_DATA_CREDIT` is the plan's own and no
// package. `OT_` keeps a label out of the plan, but it still counts as an add-on.
it.each([
  ['DATA_CREDIT', 'tile plan'],
  ['UNL_DATA_CREDIT', 'tile plan'],
  ['VOICE_CREDIT', 'tile plan'],
  ['HOTSPOT_DATA_CREDIT', 'tile plan hotspot'],
  ['FACEBOOK_DATA_CREDIT', 'tile plan addOn'],
  ['5G_DATA_CREDIT', 'tile plan'],
  ['OT_YOUTUBE_DATA_CREDIT', 'tile addOn'],
  ['REWARD_DATA_CREDIT', 'tile plan pass'],
  ['SACHET_DATA_CREDIT', 'plan pass'],
  ['BONUS_VOICE_CREDIT', 'pass'],
  ['ROAMING_DATA_CREDIT', 'tile plan'],
  ['ROAMING_ZONEA_DATA_CREDIT', 'tile plan addOn roaming international'],
  ['RLH_7_CREDIT', 'plan roaming'],
  ['IDDVOICEB_CREDIT', 'plan international'],
  ['IDDSMSA_CREDIT', 'plan international'],
])('%s belongs to: %s', (label, groups) => {
  const state = stateWith([{ label }]);
  // The keys must stand in the order that the table uses, as the names of the filled groups are
  // compared as an ordered list.
  const sizes = {
    tile: usagesSelector(state).length,
    plan: basePlanSelector(state).length,
    hotspot: hotspotUsagesSelector(state).length,
    pass: sachetUsagesSelector(state).length,
    addOn: totalAddOnSelector(state),
    roaming: roamingPackageUsagesSelector(state).length,
    international: IDDPackageUsagesSelector(state).length,
  };
  expect(Object.entries(sizes).flatMap(([group, size]) => (size > 0 ? group : []))).toEqual(groups.split(' '));
});

it('drops a tile whose maximum is the text "0", but not one whose maximum is the number', () => {
  const state = stateWith([
    { label: 'VOICE_CREDIT', maxValue: '0' },
    { label: 'SMS_CREDIT', maxValue: 0 },
  ]);
  expect(usagesSelector(state).map(({ label }) => label)).toEqual(['SMS_CREDIT']);
});

it('gives a line that is off three bare tiles in place of its own', () => {
  // The bucket's `maxValue` of 5 must not show up, which tells the bare tile from the line's own
  // bucket with the same label.
  const tiles = usagesSelector(stateWith([{ label: 'DATA_CREDIT', maxValue: 5 }], 'OFF'));
  expect(tiles).toEqual([{ label: 'DATA_CREDIT' }, { label: 'VOICE_CREDIT' }, { label: 'SMS_CREDIT' }]);
});

it('orders roaming packages by their end, those without one last', () => {
  // The ends 20, none and 10 must come out as 10, 20 and none. The bucket that ends at 10 has no
  // status and must get the default one.
  const state = stateWith([
    { label: 'ROAMING_ZONEA_DATA_CREDIT', endDateTime: 20, status: 'ROAMING' },
    { label: 'RLH_7_CREDIT' },
    { label: 'ROAMING_ZONEB_DATA_CREDIT', endDateTime: 10 },
  ]);
  expect(roamingPackageUsagesSelector(state)).toMatchObject([
    { label: 'ROAMING_ZONEB_DATA', zone: '_ZONEB_DATA', status: 'PENDING_ROAMING' },
    { label: 'ROAMING_ZONEA_DATA', zone: '_ZONEA_DATA', status: 'ROAMING' },
    { label: 'RLH_7', zone: 'RLH_7' },
  ]);
});
