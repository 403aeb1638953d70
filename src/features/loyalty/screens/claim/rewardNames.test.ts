/*
 * Checks how rewards are named, with and without a catalog text for their code.
 */
import { aBundle, anOffer } from '@test/records';

import { REWARDS_LIST } from '../../state';
import { rewardName, shortPassName } from './rewardNames';

/**
 * Relies on the order of `REWARDS_LIST`: the add-on card first, then Zone A.
 */
const [addOns, zoneA] = REWARDS_LIST;
if (!addOns || !zoneA) throw new Error('The cards are missing');

/**
 * The volume counts in kilobytes: 5 × 1024 × 1024 is shown as "5 GB" in the fallback name.
 */
const fiveGigabytes = { characteristic: { name: 'DATA_CREDIT', unit: 'VOLUME', value: String(5 * 1024 * 1024) } };

it.each([
  ['KOFACEBOOK10GB', '10GB for Facebook'],
  ['KOSPOTIFY20GB', '20GB for Spotify'],
  ['KONOVELTY', 'Add-Ons 5 GB'],
])('the add-on %s is called "%s"', (code, name) => {
  expect(rewardName(anOffer(code, fiveGigabytes), addOns)).toBe(name);
});

it("a pass without a text gets its card's name", () => {
  const pass = aBundle('KORLH9');
  expect([rewardName(pass, zoneA), shortPassName(pass, zoneA)]).toEqual([
    'Roam Like Home Zone A',
    'Roam Like Home Zone A',
  ]);
});
