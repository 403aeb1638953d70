import { priceKeySelector } from '@/features/account/state';
import { currentSubscriptionOuidSelector, currentSubscriptionSelector, hasBasePlan } from '@/features/dashboard/state';
import {
  currentLoyaltyTypeStateSelector,
  loyaltyCurrentSubscriptionOuidSelector,
  promotionPriceSelector,
} from '@/features/loyalty/state';
import { billOf, sumOfPrices } from '@/features/plans/state';
import type { AvailableTopUps, TopUpOffer } from '@/platform';
import { sortByDataVoiceSMS } from '@/services/format/sorting';
import { createSelector, type RootState } from '@/services/store';

import { iddZoneSelector } from '../idd/selectors';

export const selectedTopUpsSelector = (state: RootState) => state.topUps.selected;

/** The selection as a list, without a roaming pass. */
export const selectedOffersSelector = createSelector([selectedTopUpsSelector], selection =>
  Object.values(selection).filter((item): item is TopUpOffer => 'type' in item),
);

/** The result is a new object each time, so read it with `shallowEqual`. */
export const selectedTopUpsBillSelector = (state: RootState) =>
  billOf({
    price: sumOfPrices(Object.values(selectedTopUpsSelector(state))),
    priceKey: priceKeySelector(state),
    voucher: promotionPriceSelector(state),
  });

const NONE: AvailableTopUps = {};

/** The top-ups for the current line. None while the store still has those of another line. */
function availableTopUpsSelector(state: RootState) {
  const { data, subscriptionOuid } = state.topUps.available;
  return subscriptionOuid === currentSubscriptionOuidSelector(state) ? data : NONE;
}

/** Sorted: data first, then calls, then texts. */
const groupsWhere = (groups: AvailableTopUps, fits: (type: string) => boolean): AvailableTopUps =>
  Object.fromEntries(
    Object.entries(groups)
      .filter(([type]) => fits(type))
      .sort(([a], [b]) => sortByDataVoiceSMS(a, b)),
  );

const groupsOf = (...types: string[]) =>
  createSelector([availableTopUpsSelector], groups => groupsWhere(groups, type => types.includes(type)));

export const availableNormalTopUpsSelector = groupsOf('DATA', 'VOICE', 'SMS');
export const availableHotspotTopUpsSelector = groupsOf('HOTSPOTDATA');
export const availableSachetTopUpsSelector = groupsOf('SACHET_DATA', 'SACHET_SMS', 'SACHET_VOICE', 'BONUS_DATA');

export const availableInternationalTopUpsSelector = createSelector(
  [availableTopUpsSelector, iddZoneSelector],
  (groups, zone) => groupsWhere(groups, type => type.includes('IDD') && type.at(-1) === zone),
);

const offersIn = (groups: AvailableTopUps, word: string) =>
  Object.entries(groups).flatMap(([type, offers]) => (type.includes(word) ? offers : []));

/** The add-ons that the customer can buy. The same groups also contain rewards, whose codes have no "TZ". */
export const availableAddonsTopUpsSelector = createSelector([availableTopUpsSelector], groups =>
  offersIn(groups, 'ADD_ON').filter(({ name }) => name.includes('TZ')),
);

function availableRewardsSelector(state: RootState) {
  const { data, subscriptionOuid } = state.topUps.rewards;
  return subscriptionOuid === loyaltyCurrentSubscriptionOuidSelector(state) ? data : NONE;
}

/** What the customer can get for the stamps of the chosen card, on the line for which she claims it. */
export const availableRewardSelector = createSelector(
  [availableRewardsSelector, (state: RootState) => currentLoyaltyTypeStateSelector(state)],
  (groups, rewardType) => (rewardType ? offersIn(groups, rewardType).filter(({ name }) => name.startsWith('KO')) : []),
);

export function selectedLoyaltySelector(state: RootState) {
  const rewardType = currentLoyaltyTypeStateSelector(state);
  return rewardType ? state.topUps.loyaltySelected[rewardType] : undefined;
}

/** These products include data, but aren't a plan. */
const DATA_BONUSES = ['BZACTIVATION', 'BGODCHILD'];

/** Whether the current line has the data plan that an add-on needs. It doesn't look at the chosen top-ups. */
export function isTopUpsValidSelector(state: RootState) {
  const line = currentSubscriptionSelector(state);
  if (!line) return false;
  return (
    hasBasePlan(line) ||
    line.products.some(({ name, realizingService }) => realizingService === 'DATA' && !DATA_BONUSES.includes(name))
  );
}
