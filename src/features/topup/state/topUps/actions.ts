import { createAction } from '@reduxjs/toolkit';

import { withoutPromotion, type RewardType } from '@/features/loyalty/state';
import type { AvailableTopUps, Ouid, RoamingBundle, TopUpOffer } from '@/platform';
import { ActionTypes, createFlatAction } from '@/services/store';

/** What an order of top-ups can hold. */
export type Purchasable = TopUpOffer | RoamingBundle;

/** The kind of a purchase. "powerpass" is bought at once, "powerPass" after a payment. */
export type TopUpDuring =
  | 'topup'
  | 'booster'
  | 'addons_booster'
  | 'hotspot'
  | 'idd'
  | 'powerpass'
  | 'powerPass'
  | 'rlh'
  | 'rewards'
  | 'birthday';

/** Asks which top-ups the current line may buy. */
export const fetchAvailableTopUps = createAction('FETCH_TOP_UPS', () => ({ payload: { permanent: false } }));
export const setAvailableTopUps = createAction(
  'SET_AVAILABLE_TOP_UPS',
  (topUps: AvailableTopUps, subscriptionOuid: Ouid | null) => ({ payload: topUps, meta: { subscriptionOuid } }),
);

/** Asks what the line on which a reward is claimed may get. That isn't always the current one. */
export const fetchAvailableRewards = createAction('FETCH_AVAILABLE_REWARDS');
export const setAvailableRewards = createAction(
  'SET_AVAILABLE_REWARDS',
  (payload: AvailableTopUps, subscriptionOuid: Ouid) => ({ payload, meta: { subscriptionOuid } }),
);

export const initTopUp = createAction(ActionTypes.INIT_TOP_UP);
export const clearTopUpSelection = createAction(ActionTypes.CLEAR_TOP_UP_SELECTION);
export const topUpSuccess = clearTopUpSelection;

type OneOrSeveral = Purchasable | readonly Purchasable[] | null;

/** Removes first, then adds. The two flags say that the argument of their name is a list. */
export const addTopUpToSelection = createFlatAction(
  ActionTypes.ADD_TOP_UP_TO_SELECTION,
  (
    newTopUp?: OneOrSeveral,
    topUpToRemove?: OneOrSeveral,
    multipleOption: boolean = false,
    multipleRemoveOption: boolean = false,
  ) => ({ newTopUp, topUpToRemove, multipleOption, multipleRemoveOption }),
);

/** The customer's own choice. */
export const chooseTopUps = (...choice: Parameters<typeof addTopUpToSelection>) =>
  withoutPromotion(addTopUpToSelection(...choice));

export const emptyBasket = () => withoutPromotion(clearTopUpSelection());

export const addLoyaltyToSelection = createAction(
  'ADD_LOYALTY_TO_SELECTION',
  (rewardType: RewardType, data: Purchasable) => ({ payload: { rewardType, data } }),
);

export const removeLoyaltyFromSelection = createAction('REMOVE_LOYALTY_FROM_SELECTION', (rewardType: RewardType) => ({
  payload: { rewardType },
}));

/** Places the order. Whether the customer must pay first has been settled before: the events name the flow that has. */
export const topUpUsages = createFlatAction(
  'TOP_UP_USAGES',
  (during: TopUpDuring, eventKind: string = during.toLowerCase()) => ({ during, eventKind }),
);

export const topUp = (during: TopUpDuring = 'topup') => topUpUsages(during);
export const paidTopUp = (during: TopUpDuring = 'topup') => topUpUsages(during, 'topup');
export const purchasePowerPass = () => topUpUsages('powerPass');
export const claimReward = () => topUpUsages('rewards');
export const claimBirthday = () => topUpUsages('birthday');
